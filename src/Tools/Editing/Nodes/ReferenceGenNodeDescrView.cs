using System.Numerics;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;
using Murvel.Tools.Commands;

namespace Murvel.Tools.Editing;

/// <summary>Stands for a node of the database, under a name and at a place of its own.</summary>
[TypeKey<BaseGenNodeDescrView>("reference")]
public sealed class ReferenceGenNodeDescrView : BaseGenNodeDescrView
{
    [DescrKey("target_node", Always = true)]
    public string TargetNode { get; set; } = "";

    public override Vector3 Footprint => (Target?.GetVector3("size", 1, 1, 1) ?? Vector3.One) * Transform.LocalScale;

    private RawNode? Target =>
        Services.References is { } references && references.GenNodesDatabase.TryGetNodeDictForEditor(TargetNode, out var node) ? node : null;

    /// <summary>In another editor. What is saved there shows here when the other files are read again.</summary>
    [EditorCommand]
    public void OpenTarget() => CommandLine.Start("edit", TargetNode);

    public override void Load(RawNode node)
    {
        base.Load(node);
        LoadComponents<GenNodeComponentDescrView>(node, "components");
        foreach (var lost in Owner.GetAll<GenNodeComponentDescrView>().Where(static part => part is not GenLayerChildDescrView))
            Stage.Log.Warning($"{Owner.Path}: a reference keeps only the settings for its parent's layer; {lost.GetType().Name} won't be saved", this);
    }

    /// <summary>Of its components only the settings for the parent's layer are its own.</summary>
    public override void Save(RawNode node)
    {
        base.Save(node);
        PutLast(node);
        SaveComponents<GenLayerChildDescrView>(node, "components");
    }
}
