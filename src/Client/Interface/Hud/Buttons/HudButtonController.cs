using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>A button of the HUD that opens a window, with a badge for what is new there.</summary>
public abstract class HudButtonController : BattleHudPart
{
    [Authored] private SceneObject _badge;
    [Authored] private Text _countLabel;
    [Authored] private Button _button;

    public event Action? OnVisibilityChanged;

    public bool IsVisible => Owner.ActiveSelf;

    public bool HasNews => _badge.ActiveSelf;

    /// <summary>The number on the badge; 0 without one.</summary>
    [NotAuthored]
    public int Count { get; private set; }

    protected bool IsUnderAttack => Player.Invasion.IsUnderAttack;

    public void SetInteractable(bool interactable) => _button.Interactable = interactable;

    public void SetNotification(bool active, int count)
    {
        Count = active ? count : 0;
        _badge.SetActive(active);
        _countLabel.Value = count < 1 ? "" : count.ToStringLookup();
    }

    protected sealed override void OnInit()
    {
        Listen(_button, nameof(Button.Clicked), OnButtonClick);
        Listen(Player.Invasion, nameof(InvasionModel.OnStateChanged), UpdateState);
        SetNotification(false, 0);
        Subscribe();
        UpdateState();
    }

    /// <summary>Listens to what <see cref="UpdateState"/> rests on.</summary>
    protected virtual void Subscribe()
    {
    }

    /// <summary>Brings the badge up to date, and whether the button is shown.</summary>
    protected abstract void UpdateState();

    /// <summary>None for a button that does something else than open a fullscreen window.</summary>
    protected virtual DialogContext? CreateDialogContext() => null;

    protected virtual void OnButtonClick()
    {
        if (!Hero.Actions.Peek().BlockUi && CreateDialogContext() is { } context)
            Manager.DialogsManager.ShowFullscreenDialog(context);
    }

    protected void SetCount(int count) => SetNotification(count > 0, count);

    protected override void OnEnable() => OnVisibilityChanged?.Invoke();

    protected override void OnDisable() => OnVisibilityChanged?.Invoke();
}
