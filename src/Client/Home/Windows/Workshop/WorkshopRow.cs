using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Home;

public enum WorkshopRowKind
{
    Built,
    Construction,
    Unbuilt,

    /// <summary>A site at which an idle workbench can be raised.</summary>
    LocalPlatform,
    RemoteBuilt,
    RemoteLocked,
}

/// <summary>One entry of the workshop.</summary>
/// <param name="Location">Null for a remote one that the player hasn't reached.</param>
/// <param name="Building">Null for what isn't there; a platform's is its site.</param>
public sealed record WorkshopRow(
    WorkshopRowKind Kind, LocationModel? Location, BuildingDescription Description, BuildingModel? Building = null)
{
    /// <summary>What isn't there comes last.</summary>
    public int Group => Kind is WorkshopRowKind.Unbuilt or WorkshopRowKind.RemoteLocked ? 1 : 0;
}
