/*
 * Gives the JSON bodies for accounts, backups and migration codes their shape. The classes only
 * carry data and check nothing. Where a call has no Request or no Response class, no such body is
 * described here. Values link the calls: Register answers the user_id and password that Login asks
 * for, and CreateMigrationCode answers a code of the kind that Restore takes.
 */
namespace Brindlecourt;

public static partial class ApiSchema
{
    public static class Register
    {
        /// <summary>
        /// A key that is missing from the JSON leaves a string null and a number 0, here and in the
        /// other bodies, so readers must expect both.
        /// </summary>
        public sealed class Request
        {
            public string? name { get; set; }
        }

        public sealed class Response
        {
            public int user_id { get; set; }
            public string? password { get; set; }
            public string? inquiry_user_code { get; set; }
        }
    }

    public static class Login
    {
        public sealed class Request
        {
            public int user_id { get; set; }
            public string? password { get; set; }
        }

        /// <summary>
        /// The version and the two catalogs come again in FetchUpdate.Response under the same keys;
        /// a change to one belongs in the other too.
        /// </summary>
        public sealed class Response
        {
            public int user_id { get; set; }
            public int master_data_version { get; set; }
            public string? resource_catalog { get; set; }
            public string? puzzle_catalog { get; set; }
            /// <summary>"ranking" and "purchase" have a meaning.</summary>
            public List<string>? banned_types { get; set; }
            public Definition.MaintenanceFunction? iap_maintenance { get; set; }
        }
    }

    /// <summary>
    /// Has no Request, as Api.ApiRegistry lists the call as a GET.
    /// </summary>
    public static class FetchUpdate
    {
        public sealed class Response
        {
            public int master_data_version { get; set; }
            public string? resource_catalog { get; set; }
            public string? puzzle_catalog { get; set; }
        }
    }

    public static class UpdateUserName
    {
        public sealed class Request
        {
            public int user_id { get; set; }
            public string? name { get; set; }
        }
    }

    public static class UpdateProfileIcon
    {
        public sealed class Request
        {
            public int user_id { get; set; }
            public int profile_icon { get; set; }
            /// <summary>0 without a gold ticket.</summary>
            public int gold_frame_finished_at { get; set; }
        }
    }

    /// <summary>
    /// Asks for the password as Login does, unlike the other requests that name a user_id.
    /// </summary>
    public static class DeleteUser
    {
        public sealed class Request
        {
            public int user_id { get; set; }
            public string? password { get; set; }
        }
    }

    /// <summary>
    /// Spelt differently from ApiType.Backup, so a search or lookup by exact name finds only one of
    /// them.
    /// </summary>
    public static class BackUp
    {
        public sealed class Request
        {
            public int user_id { get; set; }
            public string? data { get; set; }
            /// <summary>Of the encoding of the data.</summary>
            public int version { get; set; }
            public int paid_currency { get; set; }
            /// <summary>In truth the machine's country, in capitals.</summary>
            public string? language { get; set; }
        }
    }

    public static class Restore
    {
        public sealed class Request
        {
            public int user_id { get; set; }
            public string? migration_code { get; set; }
        }

        /// <summary>
        /// Returns data together with version, the pair that BackUp.Request brought in. They must
        /// stay together, since version tells how data is to be read; paid_currency and language
        /// are not returned.
        /// </summary>
        public sealed class Response
        {
            public int user_id { get; set; }
            public string? data { get; set; }
            public int version { get; set; }
        }
    }

    public static class CreateMigrationCode
    {
        public sealed class Request
        {
            public int user_id { get; set; }
        }

        public sealed class Response
        {
            public string? migration_code { get; set; }
        }
    }

    public static class DeleteMigrationCode
    {
        public sealed class Request
        {
            public int user_id { get; set; }
        }
    }
}
