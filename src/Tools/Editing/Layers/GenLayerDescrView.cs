using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>Lays out the children of its node, each of which has settings of its own for that.</summary>
public abstract class GenLayerDescrView : GenNodeComponentDescrView
{
    private static readonly string[] CommonKeys = ["requirement_id", "excepted_requirement_result", "ConstProperties"];

    [DescrKey("requirement_id")]
    public string RequirementId { get; set; } = "";

    /// <summary>The layer counts if the requirement is met, or else if it isn't.</summary>
    [DescrKey("excepted_requirement_result")]
    public bool ExceptedRequirementResult { get; set; }

    [DescrKey("ConstProperties")]
    public List<ConstPropertyResult> ConstProperties { get; set; } = [];

    /// <summary>The class of the children's settings.</summary>
    public Type LayerChildComponentType => Services.ViewFactory.VariantsOf(typeof(GenNodeComponentDescrView))[TypeKey + "_ch"];

    public override void Save(RawNode node)
    {
        base.Save(node);
        if (RequirementId.Length == 0)
            node.Remove("excepted_requirement_result");
        Arrange(node);
    }

    /// <summary>Gives each child that has settings for another kind of layer those for this one.</summary>
    [EditorCommand]
    public void UpdateLayerChildComponent()
    {
        foreach (var child in ActiveChildren<BaseGenNodeDescrView>().ToList())
        {
            var settings = child.Owner.GetAll<GenLayerChildDescrView>();
            var kept = Array.Find(settings, view => view.GetType() == LayerChildComponentType);
            foreach (var other in settings.Where(view => view != kept))
                other.DestroyNow();
            if (settings.Length > 0 && kept is null)
                AddLayerChildComponent(child.Owner);
        }
    }

    public void AddLayerChildComponent(SceneObject child) => child.Add((Component)Activator.CreateInstance(LayerChildComponentType)!);

    /// <summary>What all layers have stands before the type, and what the scene holds right behind that.</summary>
    protected static void Arrange(RawNode node, string sceneKey = "")
    {
        string[] order = [.. CommonKeys, "type", sceneKey];
        var entries = node.OrderBy(entry => (uint)Array.IndexOf(order, entry.Key)).ToList();
        node.Clear();
        entries.ForEach(entry => node[entry.Key] = entry.Value);
    }
}
