namespace Murvel.Model.Home;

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
