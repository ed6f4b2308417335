using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>Leaves the node's place in a group, for a layer that comes later.</summary>
[TypeKey<GenNodeComponentDescrView>("tmp_point")]
public sealed class TempGenPointDescrView : GenNodeComponentDescrView
{
    [DescrKey("group", Always = true)]
    public string Group { get; set; } = "";

    /// <summary>A line ends here.</summary>
    [DescrKey("last_point")]
    public bool LastPoint { get; set; }

    /// <summary>From where the line is filled; it counts at its last point.</summary>
    [DescrKey("Alignment")]
    public int Alignment { get; set; }

    public override void Save(RawNode node)
    {
        base.Save(node);
        if (!LastPoint)
            node.Remove("Alignment");
    }

    protected override void DrawSelectedSelf(Gizmos gizmos)
    {
        var settings = Services.GizmosSettings;
        if (settings is { Nodes: true, TmpPointLabels: true })
            settings.DrawGizmosLabel(gizmos, Transform.Position, Group, hasBackground: true, settings.TmpPointColor);
    }
}
