/*
 * Joins two sources by migration id, the notices and the inbox items that the player hasn't been
 * told of, into pages that can be leafed through. SetRestriction has to come before the dialog is
 * shown, because OnShow reads it when it collects the notices. OnShow builds the pages and
 * ShowPage draws one of them. The three ways of closing all lead to Close, which settles every
 * page, seen or not, hides the dialog and then opens the result dialog if there were items.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>
/// What migrations of the save have given, a page for each. However it is closed, it isn't shown again; the items stay in the inbox.
/// </summary>
[TypeKey<DialogController>("compensation")]
public sealed class CompensationDialog : ModalDialogController
{
    [Authored] private Text _header;
    [Authored] private Text _body;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private TooltipItemCell _itemTemplate;
    [Authored] private SceneObject _pager;
    [Authored] private Text _counter;
    [Authored] private Button _leftButton;
    [Authored] private Button _rightButton;

    private InstantiableUiList<TooltipItemCell> _items = null!;
    private List<CompensationModel> _pages = [];
    private int _page;
    private PostMigrationNotificationRestrictionType _restriction;

    private Player Player => _manager.RunningPlayer;

    /// <summary>Says where the player is: notices that are for another place wait.</summary>
    public void SetRestriction(PostMigrationNotificationRestrictionType restriction) => _restriction = restriction;

    protected override void OnInit()
    {
        _items = new(_itemTemplate, _itemsRoot, _manager);
        Listen(_leftButton, nameof(Button.Clicked), () => ShowPage(_page - 1));
        Listen(_rightButton, nameof(Button.Clicked), () => ShowPage(_page + 1));
    }

    protected override void OnShow()
    {
        var notices = Player.GetPostMigrationNotifications(_restriction);
        // A migration may have a notice, items or both. With notices for A and B and items for B
        // and C, the union gives three pages, A, B and C; A has an empty item list and C a null
        // notice.
        var items = Player.ShopInbox.GetCompensationsGroupedByMigrations(isNotified: false);
        _pages = [.. notices.Keys.Union(items.Keys)
            .Select(id => new CompensationModel(id, notices.GetValueOrDefault(id), items.GetValueOrDefault(id) ?? []))];
        ShowPage(_page);
    }

    protected override void OnHide()
    {
    }

    protected override void OnConfirmButtonClick() => Close(base.OnConfirmButtonClick);

    protected override void OnBackgroundButtonClick() => Close(base.OnBackgroundButtonClick);

    protected override void OnNativeReturn() => Close(base.OnNativeReturn);

    /// <summary>
    /// Takes the base handler as a delegate, so that the notices are removed and the items marked
    /// before the dialog hides.
    /// </summary>
    private void Close(Action hide)
    {
        foreach (var page in _pages)
        {
            Player.PostMigrationNotifications.Remove(page.MigrationId);
            Player.ShopInbox.SetIsNotifiedForCompensations(page.MigrationId, isNotified: true);
        }

        hide();
        // Shown after hiding, and only if some page had an item; the first one decides the
        // listed-in-shop argument for all.
        if (_pages.SelectMany(static page => page.InboxItems).FirstOrDefault() is { } item)
            _manager.DialogsManager.Get<ShopV2ResultDialogController>()?.Show(null, null, item.IsListedInShop);
    }

    private void ShowPage(int index)
    {
        // The lower bound is applied last, so with no pages the index is 0, not -1.
        // ElementAtOrDefault then gives null, and the default texts are shown without items or
        // pager.
        _page = Math.Max(0, Math.Min(index, _pages.Count - 1));
        var page = _pages.ElementAtOrDefault(_page);
        _header.SetTerm((page?.Notice?.HeaderKey).Or("ui_compensation_header"));
        _body.SetTerm((page?.Notice?.BodyKey).Or("ui_compensation_description"));
        _items.Fill(page?.InboxItems ?? [], ShowItem);
        _pager.SetActive(_pages.Count > 0);
        _counter.SetLocalizedText("ui_slash_counter".ToLocalized(_page + 1, _pages.Count));
        _leftButton.Owner.SetActive(_page > 0);
        // With three pages, index 2 reads as 3 of 3 and hides the right button.
        _rightButton.Owner.SetActive(_page < _pages.Count - 1);
    }

    private void ShowItem(TooltipItemCell cell, ShopV2InboxItem item)
    {
        var (world, stack) = (_manager.RunningWorld, item.GetStackDescription());
        // An item without a stack description gets the icon of the donut resource and its own
        // count. One that can't be stacked shows 1, whatever its count.
        cell.Show(
            stack?.Sprite ?? world.References.ResourceViewDescriptions[Player.DonutResourceId].Icon,
            stack?.GetRarity(Player.BattlepassLevel) ?? Rarity.Unknown,
            stack is { MaxAmount: <= 1 } ? 1 : item.Count,
            () => TooltipModel.BuildFromShopInboxItem(item, world));
    }

    private sealed record CompensationModel(string MigrationId, PostMigrationNotificationData? Notice, List<ShopV2InboxItem> InboxItems);
}
