/*
 * Creates the group for the "default" type, which needs nothing from the saved records to decide
 * what to spawn.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A group that spawns every event that can start.</summary>
[TypeKey<GlobalMapEventGroupDescription>("default")]
public sealed class DefaultGlobalMapEventGroupDescription(string id, RawNode node) : GlobalMapEventGroupDescription(id, node)
{
    public override GlobalMapEventGroup CreateGroup(
        IReadOnlyList<GlobalMapEvent> events, Dictionary<string, GlobalMapEventGroupData> saved, World world)
    {
        // Called only so that a record exists under this id; the group itself doesn't get it.
        saved.GetOrCreate(Id);
        return new DefaultGlobalMapEventGroup(events, world);
    }
}
