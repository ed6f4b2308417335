using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>
/// A window that covers the screen. All that is seen of it lies below its child "root", so that switching that one off hides
/// it; the children stand in a column within the safe area.
/// </summary>
public sealed class WindowElement : BoxElement
{
    public Edges Padding { get; set; }

    public Space Gap { get; set; }

    public override SceneObject ContentOf(SceneObject target) => target.Find("panel")!;

    public override void Finish(SceneObject target) => ViewParts.Offer(target, "canvasGroup", target.Get<CanvasGroup>()!);

    protected override void AddComponents(SceneObject target)
    {
        target.Add<CanvasGroup>();
        var root = AddPart(target, "root").Owner;
        base.AddComponents(root);
        var safe = AddPart(root, "safe").Owner;
        safe.Add<SafeArea>();
        AddPart(safe, "panel").Owner.Add<ColumnLayout>(layout => (layout.Padding, layout.Spacing) = (Padding, Gap));
    }
}
