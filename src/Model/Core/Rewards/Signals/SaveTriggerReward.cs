using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Demands that the profile be saved.</summary>
[TypeKey<IReward>("save_trigger")]
public sealed class SaveTriggerReward(RawNode node) : ActionReward(node)
{
    // Looked up when awarded: the player's record, which holds the setups, contains rewards itself.
    private readonly string _saveSetupId = node.GetId<Setup>("save_setup");

    protected override void Apply(IEntity entity, World world) =>
        world.Player.DemandingSave.SetSaveSetup(world.References.SaveSetups[_saveSetupId]);
}
