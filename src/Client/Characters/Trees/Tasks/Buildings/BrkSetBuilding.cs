namespace Murvel.Client.Characters;

/// <summary>Copies a building, or the lack of one.</summary>
public sealed class BrkSetBuilding : SimpleAction
{
    public SharedBrkBuildingVariable source = new();
    public SharedBrkBuildingVariable storeResult = new();

    protected override void Apply() => storeResult.Unwrap = source.Unwrap;
}
