namespace Murvel.Model.Shop;

/// <summary>What the ad service reports about the revenue of a finished show.</summary>
public sealed record AdPlacementInfo(
    string AdUnit,
    string SegmentName,
    string AdNetwork,
    double Revenue,
    double LifetimeRevenue,
    string ECPM,
    string InstanceId,
    string InstanceName,
    string AuctionId);
