/*
 * Passes status calls on to a notice that it copies from a template under its own object on first
 * use.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>Creates its notice when it is first needed: most markers never show one.</summary>
public sealed class LazyStatusNotifyView : ControllerBase, IStatusView
{
    private StatusNotifyView? _item;

    /// <summary>
    /// A failed load leaves the field null, so the next access tries again.
    /// </summary>
    private StatusNotifyView? Item =>
        _item ??= Stage.Assets.Load<StatusNotifyView>("status/Notice")?.Owner.Copy(Owner).Get<StatusNotifyView>();

    public void Setup(StatDescription stat, float value)
    {
        Owner.SetActive(true);
        Item?.Setup(stat, value);
    }

    /// <summary>
    /// Hiding uses the field, so that it doesn't create a notice just to hide it.
    /// </summary>
    public void SetActive(bool isActive) => (isActive ? Item : _item)?.SetActive(isActive);

    public void Dispose()
    {
        SetActive(false);
        Owner.SetActive(false);
    }
}
