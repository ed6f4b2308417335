/*
 * Offers to break off a walk: a click is passed on through OnClick as CancelWalk, and the owner
 * decides what follows.
 */
using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Goes back home, as long as the player walks.</summary>
public sealed class CancelWalkButtonController : ControllerBase
{
    [Authored] private Button _button;

    private GameManager _manager = null!;

    public event Action<GoToDialogResult>? OnClick;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), () => OnClick?.Invoke(GoToDialogResult.CancelWalk));
    }

    public void Dispose() => EndListening();

    /// <summary>
    /// Checked only when called, so call it again when the movement changes.
    /// </summary>
    public void Show() => Owner.SetActive(_manager.RunningWorld.GlobalMapMovement.CanCancelWalk);
}
