using Murvel.Client.Core;
using Murvel.Client.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>
/// A window. It is created once, hidden, and kept: showing and hiding only switch its child "root". Its template needs that
/// child and a <see cref="CanvasGroup"/>.
/// </summary>
/// <remarks>Its class registers it under its id, and its template has the name of the class.</remarks>
[TypeFamily]
public abstract class DialogController : ControllerBase
{
    [Authored] protected CanvasGroup _canvasGroup;

    protected GameManager _manager = null!;
    private SceneObject _root = null!;
    private SceneObject? _lastSelection;
    private bool _isActive;

    /// <summary>It was hidden.</summary>
    public event Action? OnClose;

    /// <summary>Unique among all windows: contexts and design data name it by this.</summary>
    public virtual string DialogId => field ??= FactoryManager.Factory.KeyOf<DialogController>(GetType());

    public abstract string OpenSound { get; }

    public virtual string HideSound => UiSounds.DialogClose;

    /// <summary>It shows workbenches, which are brought up to date first.</summary>
    public virtual bool RequireWorkbenchUpdate => false;

    /// <summary>Shares the screen with the backpack.</summary>
    public virtual bool RequireBackpack => false;

    public virtual bool RequirePetVault => false;

    public virtual bool RequirePocketPets => false;

    /// <summary>It needs none of the side panels.</summary>
    public bool IsFullscreen => !RequireBackpack && !RequirePetVault && !RequirePocketPets;

    public virtual void Init(GameManager manager)
    {
        _manager = manager;
        _root = Owner.Children.First(static child => child.Name.Equals("root", StringComparison.OrdinalIgnoreCase));
        SetActive(false);
        OnInit();
    }

    public virtual void Dispose()
    {
        OnDispose();
        EndListening();
        _manager = null!;
    }

    public virtual void Show()
    {
        if (_isActive)
            return;
        _manager.PerformanceTracker.OpenDialog(DialogId);
        _lastSelection = null;
        SetActive(true);
        OnShow();
    }

    public virtual void Hide()
    {
        if (!_isActive)
            return;
        SetActive(false);
        EndListeningWhileShown();
        try
        {
            OnHide();
            OnClose?.Invoke();
        }
        catch (Exception error)
        {
            Stage.Log.Error($"OnHide failed {error}", this);
        }
        _manager.PerformanceTracker.CloseDialog(DialogId);
    }

    /// <summary>The back control of the side panel was used.</summary>
    public virtual void Back()
    {
    }

    /// <summary>The back key was used while this was the topmost window.</summary>
    public void NativeReturn() => OnNativeReturn();

    /// <summary>Lets the player use it or not, and gives the selection back to what had it.</summary>
    public virtual void SetInteractible(bool interactible)
    {
        if (interactible == _canvasGroup.Interactable)
            return;
        _canvasGroup.Interactable = interactible;
        if (!interactible)
            _lastSelection = Stage.Ui.Selected;
        else if (_lastSelection.Alive())
            Stage.Ui.Select(_lastSelection);
    }

    /// <summary>Where keys and gamepads begin, unless the template has a <see cref="GamepadDefaultSelection"/>.</summary>
    /// <remarks>
    /// The wallet and the way to an upgrade stand in many a header, and whoever confirms at once means neither.
    /// </remarks>
    public virtual void SelectDefaultControl() => Stage.Ui.SelectFirst(
        Owner, static control => control.Owner.Up<CurrencyController>() is null && control.Owner.Up<UpgradeBuildingButtonController>() is null);

    /// <summary>The window was opened again after a visit to the shop, with what it left with its request to spend.</summary>
    public virtual void RestoreDonutStash(ShopV2DonutContextStash? stash)
    {
    }

    public void PlayOnShowSound() => _manager.DialogsManager.PlaySound(OpenSound);

    public void PlayOnHideSound() => _manager.DialogsManager.PlaySound(HideSound);

    protected abstract void OnInit();

    protected virtual void OnDispose()
    {
    }

    protected abstract void OnShow();

    protected abstract void OnHide();

    protected virtual void OnNativeReturn() => Hide();

    private void SetActive(bool isVisible)
    {
        _isActive = isVisible;
        _root.SetActive(isVisible);
    }
}
