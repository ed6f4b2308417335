using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>Lays out the children of its node, each of which has settings of its own for that.</summary>
public abstract class GenLayerDescrView : GenNodeComponentDescrView
{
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
}
