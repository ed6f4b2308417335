using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A recycling list whose rows are one view each, initialised once when it is made.</summary>
public abstract class ViewList<T> : RecyclingList<ItemViewsHolder<T>> where T : Component, IInstantiableUiElement
{
    /// <summary>Seconds.</summary>
    private const float GamepadScrollTime = 0.1f;

    protected GameManager Manager { get; private set; } = null!;

    public virtual void Init(GameManager manager) => Manager = manager;

    protected override ItemViewsHolder<T> CreateViewsHolder(int itemIndex)
    {
        var holder = base.CreateViewsHolder(itemIndex);
        holder.Item.Init(Manager);
        return holder;
    }

    /// <summary>Whoever uses a gamepad can't scroll by hand: the row comes to the middle.</summary>
    protected void BringToViewCurrentGamepadSelection(int index)
    {
        if (Manager.GamepadManager.IsGamepadConnected)
            SmoothScrollTo(index, GamepadScrollTime, 0.5f, 0.5f);
    }

    /// <summary>Past which edge of the view a row lies or reaches; neither for an index below 0.</summary>
    protected (bool Above, bool Below) FindOverhang(int index)
    {
        if (index < 0 || VisibleHolders.Count == 0)
            return (false, false);

        var offset = index - VisibleHolders[0].ItemIndex;
        if (offset < 0 || offset >= VisibleHolders.Count)
            return (offset < 0, offset >= 0);

        var (row, view) = (VisibleHolders[offset].Root.ScreenArea(), Viewport.ScreenArea());
        return (row.Max.Y > view.Max.Y + 1, row.Min.Y < view.Min.Y - 1);
    }
}
