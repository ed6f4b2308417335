using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>Puts each child where it stands.</summary>
[TypeKey<GenNodeComponentDescrView>("place")]
public sealed class PlaceGenLayerDescrView : GenLayerDescrView
{
    [DescrKey("check_free_space")]
    public bool CheckFreeSpace { get; set; }
}
