/*
 * Holds a snapshot of one object's components, which Rect makes on first use and drops in
 * ComponentsChanged, so an instance kept across such a change may be out of date.
 */
using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>The components that layout and drawing ask for all the time, looked up once.</summary>
internal sealed class RectParts
{
    public RectParts(SceneObject owner)
    {
        Elements = owner.GetAll<ILayoutElement>();
        Group = owner.Get<LayoutGroup>();
        Fitter = owner.Get<SizeFitter>();
        Graphic = owner.Get<Graphic>();
        CanvasGroup = owner.Get<CanvasGroup>();
        Mask = owner.Get<Mask>();
        Control = owner.Get<Selectable>();
    }

    public ILayoutElement[] Elements { get; }

    public LayoutGroup? Group { get; }

    public SizeFitter? Fitter { get; }

    public Graphic? Graphic { get; }

    public CanvasGroup? CanvasGroup { get; }

    public Mask? Mask { get; }

    public Selectable? Control { get; }

    /// <summary>
    /// Either one is enough: Rect.MarkResized then queues the rectangle with the layouts when its
    /// size goes stale.
    /// </summary>
    public bool ArrangesSelf => Group is not null || Fitter is not null;
}
