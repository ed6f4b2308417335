/*
 * Fills a list of item slots from a building's collection and runs the buttons that bring
 * materials and complete it. Init must come first, since it creates the list and saves the default
 * texts. Show stores the location, building, collection and module that the properties and
 * handlers read. Clicks, drops and double clicks go to a CollectionSupply, and the collection's
 * events lead back to Refresh, which sets the buttons. Hide ends the listening and clears the
 * collection, which leaves the handlers with nothing to do.
 */
using System.Numerics;
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Support;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>The items that a collection asks for, and the buttons that fill and complete it.</summary>
public sealed class CollectionPanelController : ControllerBase
{
    [Authored] private Button _finalizeButton;

    /// <summary>Its term stands in for collections that don't name what completing them does.</summary>
    [Authored] private Text _finalizeText;
    [Authored] private Button _putAllButton;

    /// <summary>Both are the same key, for what is to be done next.</summary>
    [Authored] private SceneObject _finalizeKey;
    [Authored] private SceneObject _putAllKey;
    [Authored] private Image _blueprintIcon;
    [Authored] private SceneObject _blueprintGround;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private CollectionItemController _itemPrefab;
    [Authored] private SceneObject _tooFarRoot;
    [Authored] private SceneObject _waitingServerApproveRoot;
    [Authored] private SceneObject _infoPanel;
    [Authored] private Text _infoText;
    [Authored] private Text _buildingInfoText;

    private SelectableUiList<CollectionItemController, IInventoryCell> _items = null!;
    private GameManager _manager = null!;
    /// <summary>
    /// The terms that the two texts had at Init. Show overwrites the texts, so these are needed to
    /// bring the defaults back for the next collection.
    /// </summary>
    private string? _finalizeTerm;
    private string? _infoTerm;
    private LocationModel _location = null!;
    private BuildingModel _building = null!;
    private BuildingCollection? _collection;
    private BuildingModuleModel? _module;
    private bool _isTooFar;
    /// <summary>
    /// Set when the storage changes and cleared by Refresh, so several changes before a late update
    /// cost one refresh.
    /// </summary>
    private bool _isStale;

    public event Action? CollectionCompleted;

    private World World => _manager.RunningWorld;

    private StorageInventories Storage => _location.Builder.StorageInventories;

    private IBuilderConsole Console => _manager.WorldManager.GetBuilderConsole(_location);

    /// <summary>
    /// Made anew at each use, so it works with the location, building and module of the latest
    /// Show.
    /// </summary>
    private CollectionSupply Supply => new(Console, _building, _module, World);

    /// <summary>
    /// Needs both the caller's word and the player's nearness, and is worked out at each use. The
    /// slots and the finalize button's visibility take it as it was at Show, while Refresh and the
    /// drop handler ask again.
    /// </summary>
    private bool CanUse => !_isTooFar && World.GlobalMapMovement.IsNear(_location.GlobalMapLocationId);

    /// <summary>
    /// False only for a clan's building while its manager waits for a state sync. It holds back
    /// bringing materials, not completing the collection.
    /// </summary>
    private bool CanCollect => !(_building is ClanBuildingModel && _manager.ClanBuilderManager.IsWaitingStateSync);

    /// <summary>Why nothing can be brought yet; null once the story has come far enough.</summary>
    private string? LockReason => _collection?.Description.Recipe?.LocalizeStatus(forCell: false, World) is [_, ..] reason ? reason : null;

    public void Init(GameManager manager)
    {
        (_manager, _finalizeTerm, _infoTerm) = (manager, _finalizeText.Term, _infoText.Term);
        _items = new(_itemPrefab, _itemsRoot, manager);
        _items.Selected += OnDropStack;
        Listen(_finalizeButton, nameof(Button.Clicked), OnFinalizeClick);
        Listen(_putAllButton, nameof(Button.Clicked), OnPutAllClick);
    }

    /// <param name="collection">Without one only the building's picture is shown.</param>
    /// <param name="module">The part of a clan's building that the collection belongs to.</param>
    public void Show(
        LocationModel location, BuildingCollection? collection, BuildingModel building, BuildingModuleModel? module = null,
        bool isTooFar = false)
    {
        // Has to run before the fields are set: it drops the listeners of the previous collection
        // and also sets _collection to null.
        Hide();
        (_location, _collection, _building, _module, _isTooFar) = (location, collection, building, module, isTooFar);
        var view = collection?.Description.View;
        // With a collection the picture is of what it leads to. If the next tier is a scaffold for
        // tier 2, tier 2 is shown. Without a collection or a next tier it is the building as it
        // stands.
        var result = collection is null
            ? building.Description
            : building.Description.NextTier?.ResolveFinalBuilding() ?? building.Description;
        // A sprite named by the collection's view wins; a null or empty name falls back to the
        // building's picture. Likewise a SpriteSize of 0 means the normal scale of 1.
        _blueprintIcon.SetSprite(view?.Sprite is [_, ..] sprite ? sprite : result.View.Sprite);
        _blueprintIcon.Transform.LocalScale = new Vector3(view is { SpriteSize: > 0 } ? view.SpriteSize : 1);
        _blueprintGround.SetActive(view is not { HideBackground: true });
        _buildingInfoText.ShowText(view?.InfoText is [_, ..] info ? info.ToLocalized() : null);
        // The reason is finished text, while the default is a term, hence the two setters.
        if (LockReason is { } reason)
            _infoText.SetLocalizedText(reason);
        else
            _infoText.SetTerm(_infoTerm ?? "");
        // This closes the panel when there is no lock, so a window that wants its default text
        // seen must call EnableInfoPanel after Show.
        EnableInfoPanel(LockReason is not null);
        // Without a collection there are no keys, so the callback doesn't run and the null is
        // never passed on.
        _items.Fill(collection?.Description.Collections.Keys ?? [], (slot, id) => slot.Show(collection!, id, CanUse && LockReason is null));
        _itemsRoot.SetActive(collection is not null);
        _tooFarRoot.SetActive(collection is not null && !CanUse);
        _finalizeButton.Owner.SetActive(collection is not null && CanUse);
        _finalizeText.Term = view is { NamesFinalizeAction: true } ? view.FinalizeActionText : _finalizeTerm;
        // The listeners below only report later changes, so the present state is applied here.
        Refresh();

        ListenWhileShown(collection, nameof(BuildingCollection.Changed), (BuildingCollection _) => Refresh());
        ListenWhileShown(collection, nameof(BuildingCollection.Completed), CollectionOnCompleted);
        ListenWhileShown(Storage, nameof(Storage.InventoriesChanged), () => { _isStale = true; });
        // The server's confirmation can end the waiting that both the sign and the finalize button
        // depend on, so it needs its own refresh.
        if (building is ClanBuildingModel)
            ListenWhileShown(_manager.ClanBuilderManager, nameof(ClanBuilderManager.OnResourceConfirmationReceived), Refresh);
        // A double click in the inventory brings a stack by the same path as a drop on a slot.
        ListenWhileShown(_manager.UiManager.InventoryViewModel, nameof(InventoryViewModel.OnDoubleClick), OnDropStack);
    }

    /// <summary>It tells why the collection is locked, or what the window has to say about it.</summary>
    public void EnableInfoPanel(bool isShown) => _infoPanel.SetActive(isShown);

    public void Hide()
    {
        EndListeningWhileShown();
        foreach (var slot in _items)
            slot.Hide();
        // The slots' Selected event stays subscribed after hiding; with no collection OnDropStack
        // ignores it.
        _collection = null;
    }

    /// <summary>Gives the focus to what is to be done next; false if nothing can be.</summary>
    public bool SelectMainButton()
    {
        // The put-all button is also the choice when it is blocked. The result tells only whether
        // the chosen button is running, not whether pressing it would do anything.
        var button = _finalizeButton.Interactable ? _finalizeButton : _putAllButton;
        if (button.IsRunning)
            button.Select();
        return button.IsRunning;
    }

    protected override void OnLateUpdate()
    {
        if (_isStale)
            Refresh();
    }

    private void Refresh()
    {
        _isStale = false;
        // Shown only when the collection checks as complete and the console still waits for the
        // server.
        _waitingServerApproveRoot.SetActive(_collection?.CheckComplete() == true && Console.IsWaitingForServerApprove(_building, _module));
        _putAllButton.Owner.SetActive(_collection is not null && CanUse);
        if (_collection is not { } collection)
            return;

        // One item that is both missing and in storage is enough. With 2 planks missing but none
        // stored, and 3 nails stored but none missing, this is false and the button says there is
        // nothing to bring.
        var hasAny = collection.Description.Collections.Keys.Any(id => collection.GetStackRequiredAmount(id) > 0 && Storage.StackAmount(id) > 0);
        _putAllButton.SetBlocked(LockReason ?? (hasAny ? null : "ui_collection_blocked_nothing".ToLocalized()));
        // A lock only replaces the wording of a refusal. When GetFinalizeRefusal returns null the
        // button is open.
        _finalizeButton.SetBlocked(GetFinalizeRefusal(collection) is { } refusal ? LockReason ?? refusal.ToLocalized() : null);

        // The window isn't open yet when it is filled, so the buttons' own switches count.
        _finalizeKey.SetActive(_finalizeButton.Interactable);
        _putAllKey.SetActive(!_finalizeButton.Interactable);
    }

    /// <summary>
    /// The first match wins: missing items are named before a bad moment, and that before the wait
    /// for the server. Null means that the collection can be completed. Refresh uses the result for
    /// the button's text and OnFinalizeClick as its gate.
    /// </summary>
    private string? GetFinalizeRefusal(BuildingCollection collection) =>
        !collection.IsFilled() ? "ui_collection_blocked_missing"
        : !CanUse || collection.IsCompleted || !collection.CanBeFinalized ? "ui_use_blocked_not_now"
        : Console.IsWaitingForServerApprove(_building, _module) ? "ui_collection_waiting_server"
        : null;

    private void OnFinalizeClick()
    {
        // Asked again because nearness or the server's state may have changed since the last
        // Refresh. What follows completion isn't done here but in CollectionOnCompleted, when the
        // collection raises its event.
        if (_collection is { } collection && GetFinalizeRefusal(collection) is null)
            Supply.Complete();
    }

    private void OnPutAllClick()
    {
        _manager.SoundManager.PlayClickSound();
        if (_collection is null || !CanCollect)
            return;
        Supply.BringAll(Storage);
        // Bringing the items may have opened the finalize button, so the gamepad's focus is moved
        // to whichever is next.
        if (_manager.GamepadManager.IsGamepadConnected)
            SelectMainButton();
    }

    private void OnDropStack(IInventoryCell cell)
    {
        // The slots raise Selected without checking whether they can be used, so all conditions
        // are tested here.
        if (_collection is not null && CanUse && CanCollect && LockReason is null)
            Supply.Bring(cell);
    }

    private void CollectionOnCompleted(BuildingCollection collection)
    {
        // A listener may hide this panel and so clear _collection, as CollectionDialog does by
        // closing. The rest therefore uses the argument and not the field.
        CollectionCompleted?.Invoke();
        if (collection.Description.View is not { PostFinalizeDialogText.Length: > 0 } view)
            return;
        var message = _manager.DialogsManager.Get<ShowMessageNotifyDialog>();
        message?.SetText(view.PostFinalizeDialogHeader, view.PostFinalizeDialogText);
        message?.Show();
    }
}
