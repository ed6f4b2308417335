using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>A kind that may stand on a point.</summary>
[TypeKey<GenNodeComponentDescrView>("points_ch")]
public sealed class PointsGenLayerChildDescrView : GenLayerChildDescrView
{
    [DescrKey("weight")]
    public float Weight { get; set; } = 1;

    [DescrKey("unique_item")]
    public bool UniqueItem { get; set; }

    /// <summary>It turns at random between the two angles, whatever its point says.</summary>
    [DescrKey("OverriderRotation")]
    public bool OverriderRotation { get; set; }

    [DescrKey("MinRotation", Always = true)]
    public float MinRotation { get; set; }

    [DescrKey("MaxRotation", Always = true)]
    public float MaxRotation { get; set; }

    public override void Save(RawNode node)
    {
        base.Save(node);
        if (OverriderRotation)
            return;
        node.Remove("MinRotation");
        node.Remove("MaxRotation");
    }
}
