using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The holder of a recycling list whose rows are one view each.</summary>
public sealed class ItemViewsHolder<T> : ViewsHolder where T : Component
{
    public T Item { get; private set; } = null!;

    protected override void CollectViews() => Item = Root.Owner.Get<T>()!;
}
