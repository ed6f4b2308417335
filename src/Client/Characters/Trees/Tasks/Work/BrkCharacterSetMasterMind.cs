using Murvel.Model.Pets;

namespace Murvel.Client.Characters;

/// <summary>Lets the planner give work to a pet, or not.</summary>
public sealed class BrkCharacterSetMasterMind : WorkerTask
{
    public bool enabled;

    protected override bool Try(MasterMindV2CharacterIntegrationObject worker)
    {
        worker.SetEnabledForMasterMind(enabled);
        return true;
    }
}
