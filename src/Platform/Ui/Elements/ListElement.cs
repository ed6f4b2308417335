using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Ui;

/// <summary>
/// The place of a recycling list, whose class its <c>view</c> names: <c>&lt;List view="MailList" itemSize="72"&gt;</c> with the
/// pattern of a row as <c>&lt;Template id="itemPrefab"&gt;</c>.
/// </summary>
public sealed class ListElement : BoxElement
{
    public bool Horizontal { get; set; }

    public Color BarColor { get; set; } = new(1, 1, 1, 0.3f);

    public override void Finish(SceneObject target)
    {
        var view = target.Get<ScrollView>()
            ?? throw new InvalidOperationException("the view of a <List> has to be a recycling list");
        view.Content = (Rect)target.Children[0].Transform;
        (view.Horizontal, view.Vertical) = (Horizontal, !Horizontal);
        ScrollElement.AddBar(target, Horizontal, BarColor);
    }

    protected override void AddComponents(SceneObject target)
    {
        Color ??= Rendering.Color.Clear;
        base.AddComponents(target);
        target.Add<Mask>(static mask => mask.Slack = ScrollElement.FrameSlack);
        AddPart(target, "content");
    }
}
