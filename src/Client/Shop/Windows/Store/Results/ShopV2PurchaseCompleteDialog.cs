/*
 * Presents bought or rewarded items and pets in two lists, with a button that leads to them. The
 * public Show methods take either a purchase or a list of rewards, fill the lists, note the pet to
 * select and pass the counts and category to the private Show. That one sets the visible sections,
 * texts and buttons and opens the dialog. Navigate later goes by the target and pet stored then,
 * to the inbox or the pet console.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Pets;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Shows the pets and the items that a purchase or a reward brought, and leads to where they are.</summary>
[TypeKey<DialogController>("shop_v2_purchase_complete")]
public sealed class ShopV2PurchaseCompleteDialog : ModalDialogController
{
    private const string PurchaseHeaderTerm = "ui_purchase_result_header";

    [Authored] private Text _headerLabel;
    [Authored] private Text _completeDescription;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private ShopV2PackItemController _itemTemplate;
    [Authored] private SceneObject _petsRoot;
    [Authored] private PetDetailsPanelController _petTemplate;
    [Authored] private Button _navigationButton;
    [Authored] private Text _navigationLabel;

    private InstantiableUiList<ShopV2PackItemController> _items = null!;
    private InstantiableUiList<PetDetailsPanelController> _pets = null!;
    private bool _navigateToConsole;
    /// <summary>
    /// Read when the player navigates, and cleared when the dialog hides.
    /// </summary>
    private PetModel? _petToSelect;

    public void Show(ShopV2PurchaseResultCategory category, List<ShopV2ItemModel> items, List<PetModel> pets, ShopV2PackModel pack)
    {
        _items.Fill(items, (cell, item) => cell.Setup(item, allowSelection: true, pack));
        _pets.Fill(pets.Take(CountCards(category)), static (card, pet) =>
        {
            card.SetPet(pet);
            card.Show();
        });
        // The first pet is the one selected in the console, whatever number of cards is shown.
        _petToSelect = pets.FirstOrDefault();
        Show(PurchaseHeaderTerm, items.Count, pets.Count, category, pack.Description.Type == ShopV2PackType.OfferCodexPetRankUp);
    }

    public void Show(IReadOnlyList<RewardDescription> rewards, string? headerTerm)
    {
        // A reward with a pet preset counts as a pet, any other as an item, so each reward lands
        // in exactly one list.
        var items = rewards.Where(static reward => reward.PetPreset is null).ToList();
        var pets = rewards.Select(static reward => reward.PetPreset).OfType<PetPresetDescription>().ToList();
        _items.Fill(items, static (cell, reward) => cell.Setup(reward));
        // Derived from the two lists: 2 items and 1 pet give PetsAndItems, 1 pet alone gives Pets.
        // No rewards at all give Items.
        var category = pets.Count == 0 ? ShopV2PurchaseResultCategory.Items
            : items.Count == 0 ? ShopV2PurchaseResultCategory.Pets
            : ShopV2PurchaseResultCategory.PetsAndItems;
        _pets.Fill(pets.Take(CountCards(category)), (card, preset) =>
        {
            card.SetPet(PetShopTooltipModelBuilder.Build(_manager.RunningWorld, preset, fromShop: true));
            card.Show();
        });
        // Rewards carry only presets, while the console selects an owned pet, so the pet is looked
        // up by the first preset's id.
        _petToSelect = pets.Count > 0 ? _manager.RunningPlayer.Pets.Pets.GetPetByPresetId(pets[0].Id) : null;
        Show(headerTerm.Or(PurchaseHeaderTerm), items.Count, pets.Count, category, isCodexRankUp: false);
    }

    protected override void OnInit()
    {
        _items = new(_itemTemplate, _itemsRoot, _manager);
        _pets = new(_petTemplate, _petsRoot, _manager);
        Listen(_navigationButton, nameof(Button.Clicked), Navigate);
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
        _petToSelect = null;
        foreach (var card in _pets)
            card.Hide();
    }

    /// <summary>Beside items there is room for one pet.</summary>
    private static int CountCards(ShopV2PurchaseResultCategory category) =>
        category == ShopV2PurchaseResultCategory.PetsAndItems ? 1 : int.MaxValue;

    private void Show(string headerTerm, int items, int pets, ShopV2PurchaseResultCategory category, bool isCodexRankUp)
    {
        _navigateToConsole = category == ShopV2PurchaseResultCategory.Pets;
        _headerLabel.SetTerm(headerTerm);
        _itemsRoot.SetActive(items > 0);
        _petsRoot.SetActive(pets > 0);
        _completeDescription.ShowTerm(isCodexRankUp ? "ui_gacha_result_hint_codex" : null);
        // There is no single place to lead to when both pets and items came, and a codex rank-up
        // shows a hint instead.
        _navigationButton.Owner.SetActive(!isCodexRankUp && category != ShopV2PurchaseResultCategory.PetsAndItems);
        // Exactly one of the two buttons is visible. This reads the state set in the line above,
        // so the order matters.
        _confirmButton!.Owner.SetActive(!_navigationButton.Owner.ActiveSelf);
        _navigationLabel.SetTerm(_navigateToConsole ? "ui_store_result_button_vault" : "ui_store_result_button_orders");
        Show();
    }

    private void Navigate()
    {
        // The pet is copied to a local first, because closing the dialogs hides this one, and
        // OnHide clears the field.
        var (dialogs, pet) = (_manager.DialogsManager, _petToSelect);
        if (!_navigateToConsole)
        {
            dialogs.RedirectToInbox();
            return;
        }

        dialogs.CloseAllDialogs();
        _manager.DialogsManager.ShowFullscreenDialog(new StatsDialogContext("pet_console"));
        // Without a known pet the console still opens, with nothing selected from here.
        if (pet is not null)
            dialogs.Find<PetConsoleDialog>()?.SelectPet(pet);
    }
}
