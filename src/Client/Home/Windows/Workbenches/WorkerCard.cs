/*
 * Draws a worker card from one of three sources: an owned pet, a preset that isn't owned yet, or a
 * vacancy. The two Show overloads reduce their source to a skin, a level and a speed factor, and
 * hand these to ShowPortrait and ShowSkill. ShowVacancy writes the same widgets directly, so
 * whatever one path changes, the others must set again.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Home;

/// <summary>A worker's portrait, and its level and speed at one kind of work.</summary>
public sealed class WorkerCard : ControllerBase
{
    [Authored] private Image _portrait;
    [Authored] private PetRarityView _rarityView;
    [Authored] private Image _workTaskIcon;
    [Authored] private Text _workTaskLevelValue;
    [Authored] private Text _powerValue;

    /// <summary>1 is the speed of one who has no skill at the task.</summary>
    public static double GetWorkSpeedModifier(PetModel pet, WorkTaskDescription task) =>
        pet.CharacterModel.Stats.WorkSpeedModifier.CalculatePredictionSpeedModifier(
            pet.WorkTasks.GetValueOrDefault(task)?.WorkSpeedModifier ?? 0);

    /// <summary>
    /// A pet without the task counts as level 0 with a task modifier of 0; its character stats
    /// still affect the speed.
    /// </summary>
    public void Show(PetModel pet, WorkTaskDescription task)
    {
        var look = pet.CharacterModel.Customization;
        ShowPortrait(pet.SkinDescription, look is { IsShiny: true }, look is { IsPremium: true });
        ShowSkill(task, pet.WorkTasks.GetValueOrDefault(task)?.Level ?? 0, GetWorkSpeedModifier(pet, task));
    }

    public void Show(PetPresetDescription preset, WorkTaskDescription task, WorkTaskLevelDescription? skill)
    {
        ShowPortrait(preset.PetSkin, preset.Shiny >= 1, preset.IsPremium);
        // The modifier is added to 1 and the sum is kept from going below 0: -0.25 gives 0.75,
        // -1.5 gives 0, and no skill gives 1.
        ShowSkill(task, skill?.Level ?? 0, Math.Max(0, 1 + (skill?.WorkSpeedModifier ?? 0)));
    }

    /// <summary>Nobody: the shadow of a kind that could do the work.</summary>
    public void ShowVacancy(PetSkinDescription? kind, WorkTaskDescription task)
    {
        _portrait.SetSprite(kind?.GetIcon(isShiny: false));
        _portrait.SetAlpha(0.3f);
        _rarityView.Setup(Rarity.Unknown, isShiny: false, isPremium: false);
        _workTaskIcon.SetSprite(task.View.Icon);
        _workTaskLevelValue.SetTerm(task.View.TooltipHeader);
        _powerValue.Value = "";
    }

    private void ShowPortrait(PetSkinDescription skin, bool isShiny, bool isPremium)
    {
        // A premium pet gets the shiny icon too.
        _portrait.SetSprite(skin.GetIcon(isShiny || isPremium));
        // Undoes the 0.3 that ShowVacancy leaves on the same image.
        _portrait.SetAlpha(1);
        _rarityView.Setup(skin.GetAvatarView().Rarity, isShiny, isPremium);
    }

    private void ShowSkill(WorkTaskDescription task, int level, double speed)
    {
        _workTaskIcon.SetSprite(task.View.Icon);
        // Level 0 is shown as 1.
        _workTaskLevelValue.SetLocalizedText("ui_tooltip_work_level_name".ToLocalized(Math.Max(1, level)));
        // A factor of 0.75 reads "75%". Halves round to the even number, so 1.125 reads "112%".
        _powerValue.Value = $"{Math.Round(speed * 100)}%";
    }
}
