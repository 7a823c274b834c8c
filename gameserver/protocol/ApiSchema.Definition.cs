namespace Brindlecourt;

/// <summary>What is sent and answered, named after each call. Members are spelt like their JSON keys; times are Unix seconds.</summary>
public static partial class ApiSchema
{
    /// <summary>Records that stand inside others.</summary>
    public static class Definition
    {
        /// <summary>Why the server did not do what was asked.</summary>
        public sealed class Error
        {
            public int error_code { get; set; }
            /// <summary>What the text for the player names in square brackets.</summary>
            public Dictionary<string, string>? args { get; set; }
        }

        /// <summary>1 where a service is closed for maintenance.</summary>
        public sealed class MaintenanceFunction
        {
            public int ios { get; set; }
            public int android { get; set; }
        }

        public sealed class AssetBundle
        {
            public string? path { get; set; }
            public int file_size { get; set; }
            public int updated_at { get; set; }
        }

        public sealed class NoticeData
        {
            public int id { get; set; }
            public string? title { get; set; }
            public string? body { get; set; }
            public int delivered_at { get; set; }
            public string? image_url { get; set; }
            public int image_width { get; set; }
            public int image_height { get; set; }
            public string? link_url { get; set; }
        }

        public sealed class PresentData
        {
            public int id { get; set; }
            /// <summary>An item id, such as COIN.</summary>
            public string? type { get; set; }
            public int number { get; set; }
            /// <summary>0 for every system.</summary>
            public int os_type { get; set; }
            /// <summary>The lowest version that may receive it; empty for all.</summary>
            public string? app_version { get; set; }
            public string? description { get; set; }
            /// <summary>"AB_TEST" keeps it for the players of the test group.</summary>
            public string? meta_data { get; set; }
            public int starts_at { get; set; }
            public int ends_at { get; set; }
        }

        /// <summary>One saved value that support has put right for a player.</summary>
        public sealed class ModifierData
        {
            /// <summary>A save key, or a member of a family of keys.</summary>
            public string? data_key { get; set; }
            public string? value { get; set; }
        }
    }
}
