using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>The landmarks of a region layer, whose node also holds what is saved here: groups below the table, landmarks below each.</summary>
public sealed class LandmarkTableDescrView : DescrView
{
    public override void Load(RawNode node) => node.GetNodeList("LandMarksGroups").ForEach(Add);

    [EditorCommand]
    public void AddGroup() => Add(new RawNode { ["Comment"] = "group", ["Priority"] = (int)LandmarkPriority.Normal });

    public override void Save(RawNode node) => SaveChildren<LandmarkGroupDescrView>(node, "LandMarksGroups");

    private void Add(RawNode written)
    {
        var group = new LandmarkGroupDescrView();
        new SceneObject(Stage, "", Owner).Add(group);
        group.Load(written);
    }
}
