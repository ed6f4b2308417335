/*
 * Runs the form in which a player founds a clan or edits the existing one, the case being decided
 * by whether Clans.MyClan is null. OnShow fills the form through BuildForm when the case has
 * changed or the last form was sent, and otherwise keeps the unfinished choices. Picker, language
 * and name events lead to UpdateChoice, which redraws icon, warning and price. OnCreateClick
 * checks the price, locks the form and sends the request; Finish then charges the player and
 * changes the tab, while Fail unlocks the form with the choices intact.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Support;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans;
using ClanIconData = Murvel.Shared.Data.ClanIconData;

namespace Murvel.Client.Company;

/// <summary>Founds a clan, or changes the player's own: its flag, name, language and greeting.</summary>
public sealed class CustomizeClanPanel : ClanPanelState
{
    /// <summary>Stands for a name until the player has chosen one.</summary>
    private const string SampleClanName = "NAME";

    [Authored] private Text _titleLabel;
    [Authored] private ClanIconController _iconController;
    [Authored] private CircularSelectorController _flagPicker;
    [Authored] private OptionSelectorController _flagColorPicker;
    [Authored] private CircularSelectorController _emblemPicker;
    [Authored] private OptionSelectorController _emblemColorPicker;
    [Authored] private Button _clanNameButton;
    [Authored] private Text _clanNameLabel;
    [Authored] private LanguageSelectionController _languagePicker;
    [Authored] private InputField _welcomeMessageField;
    [Authored] private Text _warningLabel;

    /// <summary>In the place of the warning.</summary>
    [Authored] private SceneObject _welcomeMessageInfo;
    [Authored] private Button _createButton;
    [Authored] private SceneObject _actionRoot;
    [Authored] private SceneObject _priceRoot;
    [Authored] private Text _priceLabel;

    private ClanRenameStrategy _clanRenameStrategy = null!;

    /// <summary>For which form the choices were made; none before the first and after each that was sent.</summary>
    private bool? _lastWasCreation;

    public override ClanPanelType StateType => ClanPanelType.CustomizeClan;

    private ClanSystemDescription Rules => Manager.RunningWorld.References.ClanSystemDescription;

    private bool IsCreation => Clans.MyClan is null;

    private ClanIconData Icon => new()
    {
        FlagId = _flagPicker.Index,
        FlagColorId = _flagColorPicker.Index,
        EmblemId = _emblemPicker.Index,
        EmblemColorId = _emblemColorPicker.Index,
    };

    protected override void OnInit()
    {
        base.OnInit();
        _iconController.Init(Manager);
        foreach (var picker in (CircularSelectorController[])[_flagPicker, _emblemPicker])
        {
            picker.Init();
            Listen(picker, nameof(picker.OnSelected), UpdateChoice);
        }

        foreach (var picker in (OptionSelectorController[])[_flagColorPicker, _emblemColorPicker])
        {
            picker.Init(Manager);
            Listen(picker, nameof(picker.OnSelected), UpdateChoice);
        }

        _languagePicker.Init(Manager);
        Listen(_languagePicker, nameof(_languagePicker.OnChanged), UpdateChoice);
        _clanRenameStrategy = new ClanRenameStrategy(Manager.RunningWorld, SampleClanName, Rules.MaxClanNameCharactersCount);
        Listen(_clanRenameStrategy, nameof(_clanRenameStrategy.OnNameChanged), UpdateChoice);
        // The dialog works on the same strategy object as this panel, so a new name comes back
        // through OnNameChanged. If Get returns null, the click does nothing.
        Listen(_clanNameButton, nameof(Button.Clicked), () => Manager.DialogsManager.Get<RenameDialogController>()?.Show(_clanRenameStrategy));
        _welcomeMessageField.AcceptShownCharacters();
        Listen(_createButton, nameof(Button.Clicked), OnCreateClick);
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Null equals neither true nor false, so the first showing and the one after a sent form
        // rebuild it. Leaving and coming back in the same case keeps what was chosen.
        if (_lastWasCreation != IsCreation)
            BuildForm();
        _lastWasCreation = IsCreation;
        UpdateChoice();
    }

    /// <summary>
    /// Keeps the fields as they were sent until the answer arrives. SetWaiting calls it with true
    /// before the request, and Finish and Fail reach it with false.
    /// </summary>
    protected override void SetContentLoading(bool isLoading)
    {
        base.SetContentLoading(isLoading);
        _flagPicker.SetInteractable(!isLoading);
        _emblemPicker.SetInteractable(!isLoading);
        _flagColorPicker.SetInteractable(!isLoading);
        _emblemColorPicker.SetInteractable(!isLoading);
        _languagePicker.SetInteractable(!isLoading);
        _clanNameButton.Interactable = !isLoading;
        _welcomeMessageField.Interactable = !isLoading;
    }

    private void BuildForm()
    {
        var (own, icon, parts) = (Clans.MyClan, Clans.MyClan?.Icon, Rules.Customization);
        var colors = Clans.ClanCustomizationContainer ?? new ClanCustomizationContainerSO();
        _titleLabel.Term = own is null ? "ui_clan_create_title" : "ui_clan_edit_title";
        // With a clan, its icon gives both the start index and the last argument. Without one the
        // start is 0 and the last argument is -1, which matches no index.
        _flagPicker.Setup(parts.FlagId, parts.FlagOptions.Count, icon?.FlagId ?? 0, icon?.FlagId ?? -1);
        _emblemPicker.Setup(parts.EmblemId, parts.EmblemOptions.Count, icon?.EmblemId ?? 0, icon?.EmblemId ?? -1);
        _flagColorPicker.Setup(colors.FlagColors, icon?.FlagColorId ?? 0, icon?.FlagColorId ?? -1);
        _emblemColorPicker.Setup(colors.EmblemColors, icon?.EmblemColorId ?? 0, icon?.EmblemColorId ?? -1);
        _clanRenameStrategy.ChangeName(own?.ClanName ?? SampleClanName);
        if (own is null)
            return;

        _languagePicker.SelectLanguage(own.Language);
        _welcomeMessageField.Value = own.WelcomeMessage;
    }

    private void UpdateChoice()
    {
        _iconController.Set(Icon);
        var (name, price) = (_clanRenameStrategy.CurrentName, CalculatePrice().Cost);
        _clanNameLabel.SetLocalizedText(TextHelper.NoParse(name));
        var warning = GetWarning(name);
        _warningLabel.ShowText(warning);
        _welcomeMessageInfo.SetActive(warning is null);
        _createButton.SetBlocked(warning);
        _priceLabel.SetNumber(price);
        // One of the two roots is shown: a price of 50 shows the price, while 0 or less shows the
        // plain action.
        _priceRoot.SetActive(price > 0);
        _actionRoot.SetActive(price <= 0);
    }

    /// <summary>
    /// Length is tested first. With a minimum of 3, the sample NAME passes with its 4 characters
    /// and gets the invalid-name text; with a minimum of 5 it is reported as too short.
    /// </summary>
    private string? GetWarning(string name) =>
        name.Length < Rules.MinClanNameCharactersCount ? "ui_error_text_too_short".ToLocalized(Rules.MinClanNameCharactersCount)
        : name is SampleClanName or "" ? "ui_clan_create_error_invalid_name".ToLocalized()
        : null;

    /// <summary>Founding has one price; of a change each part has its own, and the greeting none.</summary>
    private CustomizationCost CalculatePrice()
    {
        var (total, costs) = (new CustomizationCost(), Rules.Customization);
        if (Clans.MyClan is not { } clan)
        {
            if (costs.CreationCost is { } creation)
                total.Add(creation);
            return total;
        }

        // Compares the form with the clan as it is now. A new name and a new flag colour add
        // RenameCost and FlagColorChangeCost; a part set back to its old value drops out again,
        // and a changed part with a null cost is free.
        var (old, icon) = (clan.Icon, Icon);
        (bool IsChanged, DonutCoinDefinitionDescription? Cost)[] parts =
        [
            (icon.EmblemId != old.EmblemId, costs.EmblemChangeCost),
            (icon.EmblemColorId != old.EmblemColorId, costs.EmblemColorChangeCost),
            (icon.FlagId != old.FlagId, costs.FlagChangeCost),
            (icon.FlagColorId != old.FlagColorId, costs.FlagColorChangeCost),
            (_clanRenameStrategy.CurrentName != clan.ClanName, costs.RenameCost),
            (_languagePicker.SelectedLanguageCode != clan.Language, costs.LanguageChangeCost),
        ];
        foreach (var (isChanged, cost) in parts)
        {
            if (isChanged && cost is not null)
                total.Add(cost);
        }

        return total;
    }

    private void OnCreateClick()
    {
        // Both are fixed before the request. When the answer comes MyClan may already be the new
        // or changed clan, and a fresh calculation would not give the price that was checked here.
        var (isCreation, costs) = (IsCreation, CalculatePrice());
        if (!DonutCoinDefinitionDescription.CheckMany(costs.CoinDefinitions, Manager.RunningPlayer))
        {
            Manager.DialogsManager.RedirectToShop(isCreation ? "create" : "edit", "clans", "bank");
            return;
        }

        var request = new ClanInfoRequest(
            _clanRenameStrategy.CurrentName, _welcomeMessageField.GetWritten(), _languagePicker.SelectedLanguageCode, Icon);
        SetWaiting(true);
        if (isCreation)
            Clans.CreateClan(request, () => Finish(costs, "create", null), error => Fail(request.Name, error == ClanCreateErrorType.DuplicateName));
        else
            Clans.EditClan(
                request, () => Finish(costs, "change_info", "change_info"), error => Fail(request.Name, error == ClanEditErrorType.DuplicateName));
    }

    /// <summary>The player pays for what the server has done.</summary>
    private void Finish(CustomizationCost costs, string subItem, string? status)
    {
        DonutCoinDefinitionDescription.PayMany(costs.CoinDefinitions, Manager.RunningPlayer);
        Manager.AnalyticsManager.SendPurchaseClanInAppCurrency(subItem, costs.Cost, "alliance", status);
        SetWaiting(false);
        _lastWasCreation = null;
        // Payment and unlocking happen even if the player has left the panel; the tab is changed
        // just for one who is still here. Founding passes a null status and leads to MyClan,
        // editing to SearchClan.
        if (IsStateActive)
            TabsController.SelectTab(status is null ? ClanTabType.MyClan : ClanTabType.SearchClan);
    }

    /// <summary>
    /// Leaves _lastWasCreation alone, so the choices survive and the player can try another name.
    /// The name shown comes from the request that failed.
    /// </summary>
    private void Fail(string name, bool isDuplicate)
    {
        SetWaiting(false);
        if (isDuplicate)
            Manager.ShowClanError("ui_clan_error_create_clan_name_already_exists", TextHelper.NoParse(name));
        else
            Manager.ShowClanError();
    }

    /// <summary>
    /// Calls must come in pairs, because true adds the ClanDialog action to the overlay and false
    /// removes it. Finish and Fail both end the wait that OnCreateClick began.
    /// </summary>
    private void SetWaiting(bool isWaiting)
    {
        SetContentLoading(isWaiting);
        var overlay = Manager.IngameMaintenance;
        if (isWaiting)
            overlay.AddActionInProgress(overlay.UseCases.ClanDialog, delay: 0);
        else
            overlay.RemoveActionInProgress(overlay.UseCases.ClanDialog);
    }
}
