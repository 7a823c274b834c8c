/*
 * Describes the JSON bodies for purchases, notices, presents, modifiers and asset bundles. An
 * Android purchase takes two calls: VerifyPurchase judges the orders, and Purchase then records
 * one by its id. Until it is recorded, verifying the same order again still gives ValidPurchase,
 * and afterwards AlreadyPurchased. The remaining classes mostly wrap a list of records from
 * Definition.
 */
using System.Text.Json.Serialization;

namespace Brindlecourt;

public static partial class ApiSchema
{
    public static class VerifyPurchase
    {
        /// <summary>
        /// Starts at 1, so a state missing from the JSON, read as 0, matches no member.
        /// </summary>
        public enum PurchaseState
        {
            ValidPurchase = 1,
            InvalidPurchase = 2,
            AlreadyPurchased = 3,
        }

        public static class Android
        {
            public sealed class Request
            {
                /// <summary>
                /// A missing list fails the whole call, but a null entry within it is only judged
                /// InvalidPurchase.
                /// </summary>
                public List<Order>? orders { get; set; }
            }

            public sealed class Order
            {
                /// <summary>JSON text with an "orderId", exactly as the store signed it.</summary>
                public string? order { get; set; }
                /// <summary>
                /// Checked against the exact order text, so even a changed space in that text makes
                /// the order invalid.
                /// </summary>
                public string? signature { get; set; }
                /// <summary>
                /// Plays no part in the verdict, which rests on order, signature and recorded ids.
                /// </summary>
                public string? currency_code { get; set; }
            }

            public sealed class Response
            {
                /// <summary>
                /// One product per order, in the same sequence. Match them by position, since an
                /// unreadable order comes back with an empty order_id.
                /// </summary>
                public List<Product>? products { get; set; }
            }

            public sealed class Product
            {
                public string? order_id { get; set; }
                public int purchase_state { get; set; }

                /// <summary>
                /// A typed view of the number above. Without JsonIgnore it would be written as a
                /// second key. The cast accepts undefined numbers without an error.
                /// </summary>
                [JsonIgnore] public PurchaseState PurchaseState => (PurchaseState)purchase_state;
            }
        }

        public static class Ios
        {
            public sealed class Response
            {
                public List<Product>? products { get; set; }
            }

            public sealed class Product
            {
                public string? transaction_id { get; set; }
                public int purchase_state { get; set; }

                [JsonIgnore] public PurchaseState PurchaseState => (PurchaseState)purchase_state;
            }
        }
    }

    public static class Purchase
    {
        public static class Android
        {
            public sealed class Request
            {
                /// <summary>
                /// Must have 1 to 64 characters, or the call is refused. Recording the same id
                /// again changes nothing.
                /// </summary>
                public string? order_id { get; set; }
            }
        }

        public static class Ios
        {
            public sealed class Request
            {
                public string? transaction_id { get; set; }
            }
        }
    }

    /// <summary>Asked for with language.</summary>
    public static class Notice
    {
        public sealed class Response
        {
            public List<Definition.NoticeData>? notices { get; set; }
        }
    }

    /// <summary>Asked for with language.</summary>
    public static class Present
    {
        public sealed class Response
        {
            public List<Definition.PresentData>? presents { get; set; }
        }
    }

    public static class GetModifiers
    {
        public sealed class Response
        {
            public List<Definition.ModifierData>? modifiers { get; set; }
        }
    }

    /// <summary>
    /// Carries keys alone, without values.
    /// </summary>
    public static class UpdateModifiers
    {
        public sealed class Request
        {
            public List<string>? data_keys { get; set; }
        }
    }

    public static class AssetBundle
    {
        public sealed class Response
        {
            /// <summary>
            /// The prefix is needed: plain AssetBundle would mean the enclosing static class, which
            /// cannot be a list's element type.
            /// </summary>
            public List<Definition.AssetBundle>? asset_bundles { get; set; }
        }
    }
}
