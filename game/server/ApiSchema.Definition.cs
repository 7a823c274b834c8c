namespace Brindlecourt;

public static partial class ApiSchema
{
    public static partial class Definition
    {
        /// <summary>One saved value that support has put right for a player.</summary>
        public sealed class ModifierData
        {
            /// <summary>A save key, or a member of a family of keys.</summary>
            public string? data_key { get; set; }

            public string? value { get; set; }
        }

        /// <summary>Why the server did not do what was asked.</summary>
        public sealed class Error
        {
            public int error_code { get; set; }

            /// <summary>What the text for the player names in square brackets.</summary>
            public Dictionary<string, string>? args { get; set; }
        }
    }
}
