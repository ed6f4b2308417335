using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>
/// Decides for each window that opens whether a button stands beside it, and where that leads. A window opts buttons in by the
/// allowed ids of its context. Kinds register under the "button_type" of their records.
/// </summary>
[TypeFamily(typeof(RightPanelButtonDescription))]
public class RightPanelButtonModel(RightPanelButtonDescription description)
{
    private readonly Subscriptions _whileShown = new();

    /// <summary>What the button shows may have changed.</summary>
    public event Action? Changed;

    public RightPanelButtonDescription Description => description;

    public RightPanelNotifyModel Notify { get; } = new();

    public bool IsVisible { get; private set; }

    public bool IsCurrent { get; private set; }

    protected GameManager Manager { get; private set; } = null!;

    protected DialogContextManager Contexts { get; private set; } = null!;

    protected World World => Manager.World ?? throw new InvalidOperationException("Panels are shown only while a game runs.");

    protected Player Player => World.Player;

    public void Init(GameManager manager, DialogContextManager contexts) => (Manager, Contexts) = (manager, contexts);

    /// <summary>Looks at the window that is shown now.</summary>
    public void Setup()
    {
        var wasVisible = IsVisible;
        IsVisible = Manager.World is not null && Manager.DialogsManager.Exists(GetDialogId()) && CheckIsVisible();
        IsCurrent = IsVisible && CheckIsCurrent();
        if (IsVisible && Manager.Settings.Development.LogRightPanel)
            GameLog.Info($"#RightPanel#{Description.Id} IsCurrent={IsCurrent}");
        if (!IsVisible)
            Hide();
        else if (!wasVisible)
            OnShow();
    }

    public void Hide()
    {
        IsVisible = false;
        _whileShown.End();
        Notify.Set(false);
    }

    public virtual string GetIcon() => Description.Icon;

    public virtual string GetDialogId() => Description.DialogId;

    /// <summary>A term.</summary>
    public virtual string GetName() => Description.Name;

    /// <summary>A ready text in place of the name, such as how full the backpack is.</summary>
    public virtual string GetLocalizedName() => "";

    /// <summary>Takes the label's place while there is a warning.</summary>
    public virtual string GetWarningText() => "";

    public virtual bool HasWarning() => false;

    /// <summary>What a click opens; none hides the button.</summary>
    public virtual DialogContext? GetContext() => GetOpenContext();

    /// <summary>That of the open window for a tab, and for a button of the bar that of what the player stands at.</summary>
    protected DialogContext? GetOpenContext()
    {
        if (Description.IsLeft)
            return Contexts.Current;
        return Contexts.TemporaryContext is { } context && context.AllowedDialogIds.Contains(GetDialogId()) ? context : null;
    }

    /// <summary>Kinds begin to listen here, and compute their badge.</summary>
    protected virtual void OnShow()
    {
    }

    protected virtual bool CheckIsCurrent() =>
        Description.IsLeft ? GetDialogId() == Contexts.Current?.DialogId : ReferenceEquals(Contexts.Current, GetContext());

    protected virtual bool CheckIsVisible()
    {
        if (Player.Invasion.IsUnderAttack && !Description.VisibleUnderInvasion)
            return false;
        if (Description.OnlyOnHome && !World.GlobalMapMovement.IsNearHomeLocation)
            return false;
        if (World.Tutorial.TutorialUi.DialogButtonsHidden && !CheckIsCurrent())
            return false;
        return (Description.IsLeft ? Contexts.Current : GetContext())?.AllowedDialogIds.Contains(GetDialogId()) ?? false;
    }

    /// <summary>Listens until the button is hidden.</summary>
    /// <inheritdoc cref="Subscriptions.Add"/>
    protected void ListenWhileShown(object? source, string eventName, Delegate listener) => _whileShown.Add(source, eventName, listener);

    /// <summary>The building's own icon for this panel, or else the record's.</summary>
    protected string IconOf(BuildingModel? building) =>
        (Description.IsLeft
            ? building?.Description.GetWorkbenchTypeLeftButtonIcon()
            : building?.Description.GetWorkbenchTypeRightButtonIcon())
        is { Length: > 0 } icon ? icon : Description.Icon;

    /// <summary>The icon of the kind of building that a context shows, or else the record's.</summary>
    protected string TypeIconOf(DialogContext? context) =>
        context is BuildingDialogContext { Building.Description.WorkbenchTypeIcon: { Length: > 0 } icon } ? icon : Description.Icon;

    /// <summary>From a workbench only a tab leads to a store, and only to one that has been built.</summary>
    protected bool CanReachStore() => Contexts.Current is not WorkbenchCraftDialogContext
        || (Description.IsLeft && GetContext() is BuildingDialogContext { Building: { } store } && !store.IsUnderConstruction());

    protected void RaiseChanged() => Changed?.Invoke();
}
