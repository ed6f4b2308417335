using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;

namespace Murvel.Client.Places;

/// <summary>Asks before the player leaves a place and thereby loses something.</summary>
public abstract class GlobalMapLocationLeaveHandler(GameManager manager)
{
    /// <summary>The player agreed to the loss, which has happened by now.</summary>
    public event Action? OnConfirm;

    protected World World => manager.RunningWorld;

    protected ShowMessageNotifyDialog? Question => manager.DialogsManager.Get<ShowMessageNotifyDialog>();

    protected string CurrentLocationId => World.GlobalMapMovement.GlobalMapLocationDescription.Id;

    /// <returns>Whether there is nothing to ask.</returns>
    public abstract bool TryLeaveLocation();

    protected void CallConfirm() => OnConfirm?.Invoke();
}
