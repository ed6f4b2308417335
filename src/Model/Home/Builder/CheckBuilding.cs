namespace Murvel.Model.Home;

/// <summary>The builder's answer to whether something may be done.</summary>
public enum CheckBuilding
{
    Ok = 0,
    Price = 1,
    Limit = 2,
    Place = 3,
    BlockedByBuilding = 5,
    FreeZone = 6,

    /// <summary>The refund would not fit.</summary>
    NoInventoryPlace = 9,
    SimultaneousConstructionsLimit = 10,
    WellLevelTooLow = 11,
    WagonNotHome = 12,
    NotPickable = 13,
    SomethingInside = 14,
    Broken = 15,

    /// <summary>The request makes no sense.</summary>
    Error = 16,
}
