using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A group of events, whose kind decides when and where they spawn.</summary>
// Unused: the wide world can't be travelled yet.
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class GlobalMapEventGroupDescription(string id, RawNode node) : TypedDescription(id, node)
{
    /// <param name="saved">The records of all groups; the group adds its own if it is missing.</param>
    public abstract GlobalMapEventGroup CreateGroup(
        IReadOnlyList<GlobalMapEvent> events, Dictionary<string, GlobalMapEventGroupData> saved, World world);
}
