/*
 * Counts for each fight class how often its tutorial was shown; a class without an entry has no
 * count yet.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class AvatarFightClassTutorialData
{
    /// <summary>By fight class id.</summary>
    [JsonName("class_shown_count")] public Dictionary<string, int> ClassShownCount = [];
}
