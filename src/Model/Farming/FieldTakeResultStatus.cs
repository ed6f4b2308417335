namespace Murvel.Model.Farming;

/// <summary>Where a harvest would go, for the field's window.</summary>
public enum FieldTakeResultStatus
{
    None,
    Ok,
    BarnNotBuilt,
    BarnNotBuiltNoInventorySpace,
    NoBarnSpace,
    NoBarnSpaceNoInventorySpace,
}
