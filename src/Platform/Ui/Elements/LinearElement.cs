using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>A row or column. Its children fill it across, unless they are aligned.</summary>
public abstract class LinearElement<T> : BoxElement where T : LinearLayout, new()
{
    public Space Gap { get; set; }

    public Edges Padding { get; set; }

    public Alignment? Align { get; set; }

    /// <summary>Takes the size that its children want, in the direction of the line.</summary>
    public bool Fit { get; set; }

    protected override void AddComponents(SceneObject target)
    {
        base.AddComponents(target);
        target.Add<T>(layout =>
        {
            layout.Spacing = Gap;
            layout.Padding = Padding;
            layout.Align = Align ?? Alignment.UpperLeft;
            layout.Stretch = Align is null;
        });
        var isRow = typeof(T) == typeof(RowLayout);
        if (Fit)
            target.Add<SizeFitter>(fitter => (fitter.Width, fitter.Height) = (isRow, !isRow));
    }
}
