using Murvel.Platform.Objects;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>The landmarks of a region layer, whose node also holds what is saved here: groups below the table, landmarks below each.</summary>
public sealed class LandmarkTableDescrView : DescrView
{
    public override void Load(RawNode node)
    {
        foreach (var written in node.GetNodeList("LandMarksGroups"))
        {
            var group = new LandmarkGroupDescrView();
            new SceneObject(Stage, "", Owner).Add(group);
            group.Load(written);
        }
    }

    public override void Save(RawNode node) => SaveChildren<LandmarkGroupDescrView>(node, "LandMarksGroups");
}
