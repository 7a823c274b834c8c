/*
 * Answers GET requests for files below a few known roots; anything else gets 404. Find picks the
 * root and the folder to look in, FindBelow turns the path into an existing file, and Answer sends
 * it with its type and length.
 */
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.StaticFiles;

namespace Brindlecourt.Server;

/// <summary>Hands out tables, stages, bundles and pages, also during maintenance.</summary>
internal sealed class Downloads(ServerSettings settings, OperatorFile operatorFile)
{
    private static readonly string[] Roots =
        [ServedFiles.MasterRoot, ServedFiles.StagesRoot, ServedFiles.AssetsRoot, ServedFiles.PagesRoot];

    private readonly FileExtensionContentTypeProvider _types = new();

    public async Task Answer(HttpContext context)
    {
        var response = context.Response;
        if (!HttpMethods.IsGet(context.Request.Method) || Find(context.Request.Path.Value?.TrimStart('/') ?? "") is not { } file)
        {
            response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        var type = _types.TryGetContentType(file.Name, out var known) ? known : "application/octet-stream";
        // Text gets its charset named: text/html becomes text/html; charset=utf-8, while image/png
        // stays as it is.
        response.ContentType = type.StartsWith("text/", StringComparison.Ordinal) ? $"{type}; charset=utf-8" : type;
        response.ContentLength = file.Length;
        await response.SendFileAsync(file.FullName, context.RequestAborted);
    }

    private static FileInfo? FindBelow(string folder, string root, string path)
    {
        var file = new FileInfo(Path.Combine(folder, path));
        // FullName has any .. resolved, so the comparison goes by the place the path leads to, not
        // by the text of the request.
        return file.FullName.StartsWith(Path.GetFullPath(Path.Combine(folder, root)), StringComparison.Ordinal) && file.Exists ? file : null;
    }

    private FileInfo? Find(string path)
    {
        // A file is no folder, though the system would forgive the slash.
        if (path.EndsWith('/') || Array.Find(Roots, root => path.StartsWith(root, StringComparison.Ordinal)) is not { } root)
        {
            return null;
        }

        // The operator's own pages and pictures come first.
        var own = root == ServedFiles.PagesRoot ? FindBelow(settings.DataFolder, root, path) : null;
        // For a page missing from the data folder, and for the other roots, the content folder
        // decides, asked for anew at each request.
        return own ?? FindBelow(operatorFile.Read().Content.Folder, root, path);
    }
}
