using Murvel.Client.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>The parts of the world map's scene that stand in the world.</summary>
public sealed class GlobalMapContainer : ControllerBase
{
    [Authored] public GlobalMapGround Ground { get; private set; }

    [Authored] public GlobalMapPlayerController GlobalMapPlayer { get; private set; }

    [Authored] public GlobalMapLocationPointsContainer LocationPoints { get; private set; }

    [Authored] public MultipartRoadController RoadController { get; private set; }

    [Authored] public QualitySetterGlobalMap GraphicsController { get; private set; }

    [Authored] public GlobalMapFogController FogController { get; private set; }

    [Authored] public MapFogOfWar FogOfWar { get; private set; }

    [Authored] public GlobalMapVipOfferController VipOfferController { get; private set; }

    [Authored] public GlobalMapSoundtrackController GlobalMapSoundtrackController { get; private set; }

    /// <summary>The way to the grounds of the player's clan.</summary>
    [Authored] public RoadController? ClanRoadActive { get; private set; }

    /// <summary>The same, overgrown.</summary>
    [Authored] public RoadController? ClanRoadInactive { get; private set; }
}
