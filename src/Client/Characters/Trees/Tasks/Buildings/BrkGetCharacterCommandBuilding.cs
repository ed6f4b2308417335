namespace Murvel.Client.Characters;

/// <summary>Stores the building that a character is commanded to build or to work at.</summary>
public sealed class BrkGetCharacterCommandBuilding : InstantAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedBrkBuildingVariable storeResult = new();

    protected override bool Try() => storeResult.Store(Context.ControllerOf(owner.Unwrap)?.Command.CurrentTarget switch
    {
        ManualConstructionCommandTarget construction => construction.Building,
        ManualCraftCommandTarget craft => craft.Building,
        _ => null,
    });
}
