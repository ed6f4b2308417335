/*
 * Holds one view number, 0 until it is set.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Account;

public sealed class CleanupViewData
{
    [JsonName("view")] public int View;
}
