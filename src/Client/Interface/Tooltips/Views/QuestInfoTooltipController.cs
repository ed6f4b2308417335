/*
 * Turns a quest into up to three blocks: its name, its places and the workbench for its craft.
 * Build fills every block on each call and switches off the root of one that has nothing to show.
 * The workbench comes from FindWorkbench, which goes from the recipe to the building upgrade of
 * the right tier.
 */
using Murvel.Client.Home;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>What a quest asks, where, and at which workbench.</summary>
public sealed class QuestInfoTooltipController : TooltipView<QuestInfoTooltipModel>
{
    [Authored] private SceneObject _questNameRoot;
    [Authored] private Text _questNameText;
    [Authored] private Image _questNameIcon;
    [Authored] private SceneObject _questLocationRoot;
    [Authored] private Text _questLocationText;
    [Authored] private SceneObject _questWorkbenchRoot;
    [Authored] private Text _questWorkbenchText;
    [Authored] private Image _questWorkbenchIcon;

    protected override void Build(QuestInfoTooltipModel model)
    {
        var (subject, quest) = (model.QuestModel.Description, model.Quest.Description);
        // The list pattern matches only a text with at least one character, so both null and ""
        // fall back to the quest's header.
        var name = model.QuestModel.GenerateDescription() is [_, ..] task ? task : quest.Header.ToLocalized();
        _questNameRoot.SetActive(name.Length > 0);
        _questNameText.SetLocalizedText(name);
        _questNameIcon.ShowSprite(quest.Icon);

        // Distinct works on the localized names, so two ids whose names read the same are listed
        // once.
        var places = subject.LocationIds.Select(id => World.References.GlobalMapLocations[id].Name.ToLocalized()).Distinct();
        _questLocationRoot.SetActive(subject.LocationIds.Count > 0);
        _questLocationText.SetLocalizedText(string.Join(", ", places));

        // Only a craft objective has a recipe; other objectives give null, which hides the
        // workbench block.
        var workbench = FindWorkbench((subject.Objective as FinishCraftObjective)?.Recipe);
        _questWorkbenchRoot.SetActive(workbench is not null);
        _questWorkbenchText.SetLocalizedText(workbench?.GetNameWithLevel() ?? "");
        _questWorkbenchIcon.ShowSprite(workbench?.WorkbenchTypeIcon);
    }

    /// <summary>
    /// Null when there is no recipe, no building, or no upgrade of the recipe's tier. For a recipe
    /// of tier 2 it picks the first workbench in the upgrade list whose Tier is 2.
    /// </summary>
    private static WorkbenchBuildingDescription? FindWorkbench(RecipeDescription? recipe) =>
        recipe?.ProducedAtWorkbenchBuilding?.UpgradeList
        .OfType<WorkbenchBuildingDescription>().FirstOrDefault(building => building.Tier == recipe.ProducedAtWorkbenchTier);
}
