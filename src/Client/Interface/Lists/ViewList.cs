using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A recycling list whose rows are one view each, initialised once when it is made.</summary>
public abstract class ViewList<T> : RecyclingList<ItemViewsHolder<T>> where T : Component, IInstantiableUiElement
{
    protected GameManager Manager { get; private set; } = null!;

    public virtual void Init(GameManager manager) => Manager = manager;

    protected override ItemViewsHolder<T> CreateViewsHolder(int itemIndex)
    {
        var holder = base.CreateViewsHolder(itemIndex);
        holder.Item.Init(Manager);
        return holder;
    }
}
