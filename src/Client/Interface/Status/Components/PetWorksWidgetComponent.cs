/*
 * Fills a row with icon, level and tooltip for each kind of work. An owned pet or a preset is
 * first turned into pairs of task and level, which SetWorks then draws. For a rank-up the pet
 * itself is passed along too, so that raised levels can be marked.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>A row for each kind of work that a pet can do.</summary>
public sealed class PetWorksWidgetComponent(
    InstantiableUiList<TooltipPropertyViewController> items, SceneObject? selectionFrame, SceneObject? emptyPlaceholder)
    : StatusWidgetComponent
{
    /// <summary>
    /// Read only when a pet is set, so it must be changed before that; changing it redraws nothing.
    /// </summary>
    private bool _fromRankUp;

    /// <summary>The next pet is shown with the levels of its next rank.</summary>
    public void SetFromRankUp(bool value) => _fromRankUp = value;

    public override void OnSetPetModel(PetModel pet) => SetWorks(
        _fromRankUp ? Shown(pet.ProtoPetDescription, pet.GetWorkTaskUpgrade) : [.. pet.WorkTasksForView], _fromRankUp ? pet : null, false);

    public override void OnSetPetPreset(PetPresetSetupContext context)
    {
        var preset = context.Preset;
        // The species' own perk wins over one given by the preset; the two aren't added up.
        var perk = preset.PetSkin.AvatarDescription.Perks.GetValueOrDefault(PerkType.WorkSpeed)
            ?? preset.Perks.Find(static perk => perk.Type == PerkType.WorkSpeed);
        // The cast drops the fraction, so 1.9 gives 1 extra level; no perk gives 0.
        var (rank, extra) = (context.GetLevelAndRank(World.Player.BattlepassLevel).Rank, (int)(perk?.Value ?? 0));
        SetWorks(Shown(preset.ProtoPet, proto => World.Player.Pets.Pets.GetWorkTaskUpgrade(proto, rank, extra)), null, context.FromShop);
    }

    public override void Dispose() => items.Dispose();

    private static List<KeyValuePair<WorkTaskDescription, WorkTaskLevelDescription>> Shown(
        ProtoPetDescription species, Func<ProtoWorkTaskDescription, WorkTaskLevelDescription> levelOf) =>
    [
        .. species.ProtoWorkTasks.Where(static proto => proto.WorkTask.View.ShowInSkillPanel)
            .Select(proto => KeyValuePair.Create(proto.WorkTask, levelOf(proto))),
    ];

    private void SetWorks(List<KeyValuePair<WorkTaskDescription, WorkTaskLevelDescription>> works, PetModel? comparedWith, bool isFromShop)
    {
        emptyPlaceholder?.SetActive(works.Count == 0);
        items.Fill(works, (row, work) =>
        {
            // The label never goes below 1, while the tooltip gets the level unchanged.
            var level = Math.Max(1, work.Value.Level);
            // The negated comparison also catches work that the pet lacks: null >= 2 is false, so
            // it counts as an upgrade. A current level of 1 against 2 does too, but 2 against 2
            // doesn't.
            var isUpgrade = comparedWith is not null && !(comparedWith.WorkTasks.GetValueOrDefault(work.Key)?.Level >= level);
            var color = StatusWidgetBuiltinColors.GetWorkColor(isUpgrade, isFromShop);
            row.SetUpgradePanelActive(isUpgrade);
            row.SetIcon(work.Key.View.Icon, color);
            row.SetLocalizedDescription("ui_tooltip_work_level_name".ToLocalized(level), color);
            row.SetTooltipModel(new PetWorkTaskTooltipModel(work.Key, work.Value));
            row.SetSelectionFrameOverride(selectionFrame);
        });
    }
}
