/*
 * Holds either a pet or a preset on offer and draws it through a StatusWidget that PetDetailsView
 * assembles in OnInit. SetPet only stores the choice; nothing on screen changes until Show or
 * ShowFromRankUp binds it to the widget, the rename strategy and the power tooltip.
 * ShowFromLevelUp adds gains to a card that is already bound, and Hide unbinds it again. The info
 * section folds separately, and stays unfolded from one pet to the next only in certain windows.
 */
using Murvel.Client.Characters;
using Murvel.Client.Pets;
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The large card of a pet, or of one on offer, for its tooltip and for the pet windows.</summary>
public sealed class PetDetailsPanelController : HudPart, IInstantiableUiElement
{
    /// <summary>The windows between which the card stays unfolded.</summary>
    private static readonly string[] RememberStateDialogs = ["pet_leveling", "pet_merge", "pet_console"];

    [Authored] private PetDetailsView _view;
    [Authored] private Button _renameButton;
    [Authored] private Button _fightClassButton;
    [Authored] private Button _expandButton;
    [Authored] private TooltipProviderController _powerTooltip;

    /// <summary>"Show Tooltip" and "Close Tooltip", "Show Info" and "Hide Info".</summary>
    [Authored] private UiAnimator _animator;

    /// <summary>What only the curious need.</summary>
    [Authored] private SceneObject _info;
    [Authored] private SceneObject _shinyBlink;

    /// <summary>What a level or rank will bring.</summary>
    [Authored] private SceneObject _powerRankUpPanel;
    [Authored] private Text _powerRankUpPanelNewValue;
    [Authored] private SceneObject _levelRankUpPanel;
    [Authored] private Text _levelRankUpPanelNewValue;
    [Authored] private SceneObject _maxHpRankUpPanel;
    [Authored] private Text _maxHpRankUpPanelNewValue;

    /// <summary>The power includes what the player's gear adds.</summary>
    [Authored] private bool _showPowerBuffs = true;

    private StatusWidget _statusWidget = null!;
    private PetPowerTooltipProvider _powerTooltipProvider = null!;
    private PetRenameStrategy _renameStrategy = null!;
    /// <summary>
    /// At most one of this and _preset is set, since each SetPet overload clears the other; the
    /// fallbacks from pet to preset below rely on that.
    /// </summary>
    private PetModel? _petModel;
    private PetPresetTooltipModel? _preset;

    public bool IsInfoExpanded => _info.ActiveSelf;

    public void SetPet(PetModel? pet) => (_petModel, _preset) = (pet, null);

    public void SetPet(PetPresetTooltipModel preset) => (_petModel, _preset) = (null, preset);

    /// <param name="animated">It comes into view, rather than going on from one pet to the next.</param>
    public void Show(bool animated = true)
    {
        ShowGains(null, fromRankUp: false);
        ShowDetails(animated);
        TryResetInfoExpand();
    }

    /// <summary>
    /// Gains are compared with the pet stored by SetPet, so that has to be set first. The card is
    /// then bound as in Show, but the info section keeps its fold.
    /// </summary>
    public void ShowFromRankUp(BaseStatsModel rankUpStats)
    {
        ShowGains(rankUpStats, fromRankUp: true);
        ShowDetails(animated: true);
        // Binding the pet has brought it back.
        _view.SetAddedPowerVisible(false);
    }

    /// <summary>
    /// Neither binds the pet anew nor triggers the opening animation, so the pet has to be on the
    /// card already.
    /// </summary>
    public void ShowFromLevelUp(BaseStatsModel levelUpStats) => ShowGains(levelUpStats, fromRankUp: false);

    public void Hide()
    {
        TryResetInfoExpand();
        _animator.SetTrigger("Close Tooltip");
        SetPet(pet: null);
        _statusWidget.SetPetModel(null);
    }

    /// <summary>
    /// Can only keep or fold, never unfold. A fullscreen dialog counts before a modal one, and with
    /// no dialog open the id is null, which is not in the list, so the card folds.
    /// </summary>
    public void TryResetInfoExpand()
    {
        var dialogs = Manager.DialogsManager;
        var window = (DialogController?)dialogs.GetFullscreenDialog() ?? dialogs.GetTopmostModalDialog();
        Expand(IsInfoExpanded && RememberStateDialogs.Contains(window?.DialogId));
    }

    protected override void OnInit()
    {
        _renameStrategy = new PetRenameStrategy(World);
        _statusWidget = _view.CreateWidget(Manager, _renameButton, _renameStrategy, _showPowerBuffs);
        _powerTooltip.Setup(_powerTooltipProvider = new PetPowerTooltipProvider(World));
        Listen(_expandButton, nameof(Button.Clicked), OnExpandClick);
        Listen(_fightClassButton, nameof(Button.Clicked), OnFightClassClick);
        Expand(false);
    }

    protected override void OnDispose() => _statusWidget.Dispose();

    private void ShowDetails(bool animated)
    {
        if (animated)
            _animator.SetTrigger("Show Tooltip");
        // The comparison binds tighter than the fallback, so a pet answers with its own flag and a
        // preset with a Shiny above 0; with neither, the result is false.
        _shinyBlink.SetActive(_petModel?.CharacterModel.Customization.IsShiny ?? _preset?.Preset.Shiny > 0);
        _renameStrategy.SetCurrentPet(_petModel);
        _statusWidget.SetPetModel(_petModel);
        // SetAvatar drops the tooltip's pet, so SetModel has to follow it; without power buffs the
        // tooltip keeps to the avatar's element bonus.
        _powerTooltipProvider.SetAvatar(_petModel?.AvatarDescription ?? _preset?.Preset.PetSkin.AvatarDescription);
        if (_petModel is not null && _showPowerBuffs)
            _powerTooltipProvider.SetModel(_petModel);
        if (_preset is not { Preset: var preset } offer)
            return;
        // Null leaves the gender open for a preset that randomizes it; otherwise the offer's
        // override goes before the preset's own.
        var gender = preset.RandomizeGender ? default(Gender?) : offer.OverrideGender ?? preset.Gender;
        _statusWidget.SetPetPreset(
            new PetPresetSetupContext(preset, gender, offer.FromShop, offer.IsWorkerPurchase, offer.IsCodexPurchase));
        _statusWidget.SetPetStats(offer.Stats);
    }

    private void ShowGains(BaseStatsModel? next, bool fromRankUp)
    {
        _statusWidget.Get<PetWorksWidgetComponent>()?.SetFromRankUp(fromRankUp);
        _view.SetAddedPowerVisible(next is null);
        // Comparisons with null are false, so without a pet or without next stats the strength and
        // health panels stay hidden. Going from 100 strength to 120 shows 120, while an equal
        // value shows no panel.
        var now = _petModel is null || next is null ? null : PetCreationArgsBuilder.CreateCurrentStats(_petModel);
        _powerRankUpPanel.SetActive(next?.Strength.Amount > now?.Strength.Amount);
        _powerRankUpPanelNewValue.ShowNumber((int?)next?.Strength.Amount ?? 0);
        _maxHpRankUpPanel.SetActive(next?.Health.Maximum > _petModel?.CharacterModel.Stats.Health.Maximum);
        _maxHpRankUpPanelNewValue.ShowNumber(next?.Health.Maximum ?? 0);
        _levelRankUpPanel.SetActive(fromRankUp);
        _levelRankUpPanelNewValue.ShowNumber(next?.LevelCapacity ?? 0, "/");
    }

    private void Expand(bool expanded)
    {
        _info.SetActive(expanded);
        _expandButton.Owner.Down<Text>(inactive: true)[0].Term = expanded ? "ui_pet_details_less" : "ui_pet_details_more";
    }

    private void OnExpandClick()
    {
        Manager.SoundManager.PlayClickSound();
        Expand(!IsInfoExpanded);
        // Read after Expand has flipped it: a click on a folded card finds true here and plays
        // "Show Info".
        _animator.SetTrigger(IsInfoExpanded ? "Show Info" : "Hide Info");
    }

    private void OnFightClassClick()
    {
        if ((_petModel?.AvatarDescription ?? _preset?.Preset.PetSkin.AvatarDescription) is { } avatar)
            Manager.DialogsManager.Get<AvatarFightClassInfoDialog>()?.Show(avatar.FightClass);
    }
}
