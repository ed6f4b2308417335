/*
 * Shows one pet with the tokens that it would yield, and recycles it when the player confirms.
 * Show stores the pet before it opens the dialog, because OnShow reads it from the field to fill
 * the widget and the token list. Hiding clears the pet from both the field and the widget.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Pets;

/// <summary>Asks before one pet is given up for mastery tokens.</summary>
[TypeKey<DialogController>("pet_recycle_confirm")]
public sealed class PetRecycleConfirmDialog : ModalDialogController
{
    [Authored] private Text _petNameLabel;
    [Authored] private Text _petLevelLabel;
    [Authored] private Image _avatarIcon;
    [Authored] private SceneObject _rankStarsRoot;
    [Authored] private MurvelRankStarView _rankStarPrefab;
    [Authored] private MasteryTokenList _tokens;

    private StatusWidget _statusWidget = null!;
    private PetModel? _pet;

    public void Show(PetModel pet)
    {
        _pet = pet;
        Show();
    }

    protected override void OnInit() => _statusWidget = new StatusWidget(_manager, DialogId, 4)
        .AddPetIconFromTooltip(_avatarIcon)
        .AddPetRank(_rankStarsRoot, _rankStarPrefab)
        .AddPetName(_petNameLabel)
        .AddPetLevel(_petLevelLabel, "ui_technology_furniture_tier".ToLocalized());

    protected override void OnDispose() => _statusWidget.Dispose();

    protected override void OnShow()
    {
        _statusWidget.SetPetModel(_pet);
        _tokens.Show(_manager, _manager.RunningPlayer.GetRecycleYield(_pet is null ? [] : [_pet]));
    }

    /// <summary>
    /// The inner assignment also hands null to the widget, so a closed dialog holds on to no pet.
    /// </summary>
    protected override void OnHide() => _statusWidget.SetPetModel(_pet = null);

    protected override void OnNativeReturn()
    {
        _manager.SoundManager.PlayClickSound();
        base.OnNativeReturn();
    }

    protected override void OnConfirmButtonClick()
    {
        // Without a pet the base handler is not reached either, so a confirmation with nothing to
        // recycle has no effect.
        if (_pet is not { } pet)
            return;

        var player = _manager.RunningPlayer;
        // The yield is worked out and reported, one event for each token, while the player still
        // has the pet; Recycle follows.
        foreach (var (token, amount) in player.GetRecycleYield([pet]))
            _manager.AnalyticsManager.SendResourceGainedFromMasteryTokens("recycling", pet.ProtoPetDescription.Id, token.Id, amount);
        player.Pets.Pets.Recycle(pet);
        base.OnConfirmButtonClick();
    }
}
