/*
 * Plays the result of a merge in two steps within one routine: first the source pet with its old
 * rank and values, then, after a delay, the resulting pet with its new ones. OnInit builds the
 * widgets that both steps fill through ShowPet and ShowValues. Show restarts the routine, and Hide
 * stops it and clears the stage.
 */
namespace Murvel.Client.Ui.PetGrowth;

/// <summary>Shows a pet as it was while the light gathers, then as it is now, with all that has grown.</summary>
public sealed class PetMergeCompletePanel : HudPart
{
    /// <summary>Seconds.</summary>
    private const float RevealDelay = 2;

    [Authored] private UiAnimator _animator;
    [Authored] private PetStage _petStage;
    [Authored] private Text _title;
    [Authored] private Text _nameLabel;
    [Authored] private Image _genderIcon;
    [Authored] private Text _levelText;
    [Authored] private PetRatingController _petRatingController;
    [Authored] private SceneObject _rankStarsRoot;
    [Authored] private MurvelRankStarView _rankStarPrefab;

    /// <summary>Health, power and the highest level.</summary>
    [Authored] private Text[] _oldValues;
    /// <summary>
    /// Runs parallel to the old values: both arrays need an entry for each number from ValuesOf, in
    /// the same order.
    /// </summary>
    [Authored] private Text[] _newValues;
    [Authored] private SceneObject _perksTitle;
    [Authored] private SceneObject _perksRoot;
    [Authored] private TooltipPropertyViewController _perkControllerPrefab;
    [Authored] private SceneObject _worksTitle;
    [Authored] private SceneObject _worksRoot;
    [Authored] private PetSkillController _workControllerPrefab;

    private StatusWidget _statusWidget = null!;
    private MurvelRankStarsViewController _stars = null!;
    private InstantiableUiList<PetSkillController> _workItems = null!;

    public void Show(PetMergeCompleteDialogContext change)
    {
        // Stops a run that is still waiting, which would otherwise reveal its own pet over the new
        // one.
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
            .AddPetLevel(_levelText, "ui_pet_level".ToLocalized())
            .AddPetRating(_petRatingController)
            .AddPetGender(_genderIcon);
    }

    protected override void OnDispose()
    {
        _statusWidget.Dispose();
        _petStage.Dispose();
    }

    /// <summary>
    /// The order has to match the authored texts. Strength loses its fraction, and the level cap
    /// belongs to the given rank, not to the pet's present one.
    /// </summary>
    private static int[] ValuesOf(PetModel pet, int rank, BaseStatsModel stats) =>
        [stats.Health.Maximum, (int)stats.Strength.Amount, pet.SkinDescription.Ranks.GetRank(rank).LevelCapacity];

    private IEnumerator Animate(PetMergeCompleteDialogContext change)
    {
        // Old rank and stats come from the context, because the source pet may itself be the one
        // that has grown and would then report its new values.
        var before = ValuesOf(change.SourcePet, change.OldRank, change.OldStats);
        ShowPet(change.SourcePet, change.OldRank, []);
        // Passing the same values twice keeps the new ones hidden until the reveal.
        ShowValues(before, before);
        _title.Term = "ui_merge_gathering";
        // Puts the reveal back to its start, where an earlier showing may have left it finished.
        _animator.Sample("reveal", 0);
        _animator.Play("gather");
        Manager.SoundManager.PlaySound(UiSounds.RouletteSpin);
        // Hide or another Show during this wait ends the routine, so nothing below runs.
        yield return Wait.RealSeconds(RevealDelay);

        // Without a better pet the source pet is the result, and is shown again with its present
        // rank.
        var pet = change.BetterPet ?? change.SourcePet;
        // Keeps the works whose level differs from the old one. A work that is missing from the
        // old ones is compared with the default, so a newly gained one is listed too.
        ShowPet(pet, pet.Rank, [.. pet.WorkTasksForView.Where(work => change.OldWorks.GetValueOrDefault(work.Key) != work.Value)]);
        ShowValues(before, ValuesOf(pet, pet.Rank, PetCreationArgsBuilder.CreateCurrentStats(pet)));
        _title.SetLocalizedText("ui_merge_complete_title".ToLocalized(pet.Rank));
        _animator.Sample("gather", 0);
        _animator.Play("reveal");
        _petStage.Celebrate();
        Manager.SoundManager.PlaySound(UiSounds.LevelUp);
    }

    private void ShowPet(PetModel pet, int rank, List<KeyValuePair<WorkTaskDescription, WorkTaskLevelDescription>> raisedWorks)
    {
        _petStage.Show(pet);
        _statusWidget.SetPetModel(pet);
        // Glows only for the pet's present rank: a pet that went from 2 to 3 shows 2 without the
        // glow and 3 with it.
        _stars.SetRank(rank, enableGlow: rank == pet.Rank);
        _perksTitle.SetActive(pet.CharacterModel.Perks.DisplayPerks.Count > 0);
        // The first step passes no works, so this title stays hidden until the reveal.
        _worksTitle.SetActive(raisedWorks.Count > 0);
        _workItems.Fill(raisedWorks, static (item, work) => item.Setup(work.Key, work.Value, isRaised: true));
    }

    private void ShowValues(int[] before, int[] after)
    {
        for (var i = 0; i < before.Length; i++)
        {
            _oldValues[i].SetNumber(before[i]);
            // Only changed values get an arrow: health from 500 to 650 shows "→ 650" beside 500,
            // while a power that stays at 40 shows just the old number.
            _newValues[i].Owner.SetActive(after[i] != before[i]);
            _newValues[i].ShowNumber(after[i], "→ ");
        }
    }
}
