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
    }
}
