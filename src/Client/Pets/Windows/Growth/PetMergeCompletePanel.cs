/*
 * Plays a two-stage reveal: Show starts the Animate routine, which fills the panel with the old
 * state, waits RevealDelay seconds, then fills it again with the grown one. Both stages go through
 * ShowPet and ShowValues, so the same widgets serve twice and only the arguments differ. OnInit
 * builds the status widget, stars and work list, so it has to run before Show. Hide stops the
 * routine and takes the pet off the stage and the widget.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Shows a pet as it was while the light gathers, then as it is now, with all that has grown.</summary>
public sealed class PetMergeCompletePanel : HudPart
{
    /// <summary>Seconds.</summary>
    private const float RevealDelay = 2;

    [Authored] private UiAnimator _animator;
    [Authored] private PetStage _petStage;
    [Authored] private Text _nameLabel;
    [Authored] private Image _genderIcon;
    [Authored] private Text _levelText;
    [Authored] private PetRatingController _petRatingController;
    [Authored] private TooltipProviderController _petRatingTooltip;
    [Authored] private SceneObject _rankStarsRoot;
    [Authored] private MurvelRankStarView _rankStarPrefab;
    [Authored] private TooltipStatPropertyController[] _statItems;
    [Authored] private SceneObject _perksTitle;
    [Authored] private SceneObject _perksRoot;
    [Authored] private TooltipPropertyViewController _perkControllerPrefab;
    [Authored] private SceneObject _worksTitle;
    [Authored] private SceneObject _worksRoot;
    [Authored] private AnimatedPetSkillController _workControllerPrefab;

    private StatusWidget _statusWidget = null!;
    private MurvelRankStarsViewController _stars = null!;
    private InstantiableUiList<AnimatedPetSkillController> _workItems = null!;

    public void Show(PetMergeCompleteDialogContext change)
    {
        // Stops a routine that may still be in its wait; its late reveal would otherwise overwrite
        // the pet shown now.
        StopAll();
        Run(Animate(change));
    }

    public void Hide()
    {
        StopAll();
        _petStage.Show(null);
        _statusWidget.SetPetModel(null);
    }

    protected override void OnInit()
    {
        _petStage.Init(Manager);
        _stars = new(Manager, _rankStarsRoot, _rankStarPrefab);
        _workItems = new(_workControllerPrefab, _worksRoot, Manager);
        _statusWidget = new StatusWidget(Manager, "merge", 8)
            .AddPetPerks(_perkControllerPrefab, _perksRoot)
            .AddPetName(_nameLabel)
            .AddPetLevel(_levelText, "ui_technology_furniture_tier".ToLocalized())
            .AddPetRating(_petRatingController, _petRatingTooltip)
            .AddPetGender(_genderIcon);
    }

    protected override void OnDispose()
    {
        _statusWidget.Dispose();
        _petStage.Dispose();
    }

    private IEnumerator Animate(PetMergeCompleteDialogContext change)
    {
        // The old rank is passed on its own because SourcePet may already have its new one:
        // PetMergeDialog raises the pet before it opens the result. The empty list keeps the works
        // and their title out of the first stage.
        ShowPet(change.SourcePet, change.OldRank, []);
        ShowValues(change, null);
        _animator.Sample("reveal", 0);
        _animator.Play("gather");
        yield return Wait.RealSeconds(RevealDelay);

        // BetterPet is null when the same pet grew, and then SourcePet is shown again with its
        // present rank.
        var pet = change.BetterPet ?? change.SourcePet;
        // A work that OldWorks lacks is compared with the default value, so a newly gained one is
        // listed along with those whose level changed.
        ShowPet(pet, pet.Rank, [.. pet.WorkTasksForView.Where(work => change.OldWorks.GetValueOrDefault(work.Key) != work.Value)]);
        ShowValues(change, pet);
        _animator.Sample("gather", 0);
        _animator.Play("reveal");
        _petStage.Celebrate();
    }

    private void ShowPet(PetModel pet, int rank, List<KeyValuePair<WorkTaskDescription, WorkTaskLevelDescription>> raisedWorks)
    {
        _petStage.Show(pet);
        _statusWidget.SetPetModel(pet);
        // The glow waits for the real rank: for a pet raised from 2 to 3, the first stage passes 2
        // against 3 and stays plain, the second passes 3 and glows.
        _stars.SetRank(rank, enableGlow: rank == pet.Rank);
        _perksTitle.SetActive(pet.CharacterModel.Perks.DisplayPerks.Count > 0);
        _worksTitle.SetActive(raisedWorks.Count > 0);
        _workItems.Fill(raisedWorks, static (item, work) =>
        {
            item.Setup(work.Key, work.Value, isRaised: true);
            item.PlayHighlightAnimation();
        });
    }

    /// <param name="grown">Null until it is revealed.</param>
    private void ShowValues(PetMergeCompleteDialogContext change, PetModel? grown)
    {
        // A pet that grew in place can't be compared with itself, so its stored OldStats stand for
        // the past; with a BetterPet the two pets are compared directly.
        var rows = change.BetterPet is null
            ? PetTooltipExtensions.GetStatsTooltipProperties(
                change.OldStats, grown is null ? null : PetCreationArgsBuilder.CreateCurrentStats(grown), World)
            : change.SourcePet.GetStatsTooltipProperties(grown, World);
        // Zip stops at the shorter side, so rows beyond the authored items are dropped and items
        // beyond the rows keep what they had.
        foreach (var (item, row) in _statItems.Zip(rows))
            item.Setup(row);
    }
}
