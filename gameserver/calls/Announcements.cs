/*
 * Turns the operator's merged orders into the lists that the game shows. Both methods filter by
 * call.Now, pick the text with Words.In and convert each entry to its schema type. Nothing is
 * stored, so an edit of the file shows in the next answer.
 */
namespace Brindlecourt.Server;

/// <summary>The notices and presents of the operator's file, in the caller's language.</summary>
internal static class Announcements
{
    public static ApiSchema.Notice.Response ListNotices(Call call)
    {
        var language = call.QueryText("language");
        // A notice appears in the second of its delivery and has no end. Newest come first, and
        // the higher id breaks a tie: 5 before 3.
        var notices =
            from notice in call.Orders.Notices ?? []
            where notice.DeliveredAt.UnixSeconds <= call.Now
            orderby notice.DeliveredAt.UnixSeconds descending, notice.Id descending
            select new ApiSchema.Definition.NoticeData
            {
                id = notice.Id,
                title = notice.Title.In(language),
                body = notice.Body.In(language),
                delivered_at = notice.DeliveredAt.UnixSeconds,
                image_url = Complete(call, notice.ImageUrl),
                image_width = notice.ImageWidth,
                image_height = notice.ImageHeight,
                link_url = Complete(call, notice.LinkUrl),
            };
        return new() { notices = [.. notices] };
    }

    public static ApiSchema.Present.Response ListPresents(Call call)
    {
        // The end is exclusive: a present from 100 to 200 is listed at 100 and at 199, but not at
        // 200. The order is that of the file.
        var presents =
            from present in call.Orders.Presents ?? []
            where present.StartsAt.UnixSeconds <= call.Now && call.Now < present.EndsAt.UnixSeconds
            select new ApiSchema.Definition.PresentData
            {
                id = present.Id,
                type = present.Type,
                number = present.Number,
                os_type = present.OsType,
                app_version = present.AppVersion,
                description = present.Description.In(call.QueryText("language")),
                meta_data = present.MetaData,
                starts_at = present.StartsAt.UnixSeconds,
                ends_at = present.EndsAt.UnixSeconds,
            };
        return new() { presents = [.. presents] };
    }

    /// <summary>
    /// Lets the operator write a path without knowing the server's address: "/a.png" gets the
    /// scheme and host of the caller's own request. Full URLs and empty texts pass unchanged.
    /// </summary>
    private static string Complete(Call call, string url) =>
        url.StartsWith('/') ? $"{call.Http.Request.Scheme}://{call.Http.Request.Host}{url}" : url;
}
