/*
 * Takes the whole use from UseCollectionBehavior, with its level notice and closing text, and
 * replaces only the dialog shown at the end.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Shows what the nexus can grow.</summary>
[TypeKey<UseBehaviorBase>("nexus")]
public sealed class UseNexusBehavior(BattleController battle) : UseCollectionBehavior(battle)
{
    protected override DialogContext CreateDialog(BuildingModel building) => new NexusTreeDialogContext(building, Location);
}
