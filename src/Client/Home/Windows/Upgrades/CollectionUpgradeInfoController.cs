/*
 * Compares a building with the tier it will become, and keeps the construction time current while
 * the collection's skip flag can change. Show hides the whole block at the top tier; otherwise it
 * fills the texts and UpdateTime sets the timer.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>A building's tier beside its next one, with what that brings and how long it takes to build.</summary>
public sealed class CollectionUpgradeInfoController : ControllerBase
{
    [Authored] private Image _currentIcon;
    [Authored] private Text _currentTier;
    [Authored] private Image _nextIcon;
    [Authored] private Text _nextTier;
    [Authored] private Text _description;
    [Authored] private SceneObject _timerRoot;
    [Authored] private Text _upgradeTime;

    public void Show(BuildingModel building)
    {
        Hide();
        Owner.SetActive(building.Description.NextTier is not null);
        if (building.Description.NextTier is not { } next)
            return;
        // Pictures, level and description come from the finished building, but the time comes from
        // next itself, which may be the scaffold.
        var result = next.ResolveFinalBuilding();
        _currentIcon.SetSprite(building.Description.View.Sprite);
        // As in the window's title: an incubator doesn't count its site.
        var tier = building.DisplayTier - 1;
        _currentTier.SetLocalizedText(BuildingTexts.GetLevelText(tier));
        _nextIcon.SetSprite(result.View.Sprite);
        // The difference in tiers is added to the displayed one. With DisplayTier 3, Tier 3 and a
        // result of Tier 4, tier is 2 and this gives 2 + 4 - 3 = 3, shown as level 4.
        _nextTier.SetLocalizedText(BuildingTexts.GetLevelText(tier + result.Tier - building.Description.Tier));
        _description.SetLocalizedText(BuildingTexts.DescribeUpgrade(building, result));
        ListenWhileShown(building.Collection, nameof(BuildingCollection.OnSkipConstructionTimeChanged), () => UpdateTime(building, next));
        UpdateTime(building, next);
    }

    public void Hide() => EndListeningWhileShown();

    private void UpdateTime(BuildingModel building, BuildingDescription next)
    {
        // A collection that skips construction gives 0 seconds, which also hides the timer.
        var seconds = building.Collection is { SkipConstructionTime: true }
            ? 0
            : next.GetConstructionTime(building.ConstructionTimeReduction);
        _upgradeTime.SetTimePeriod(seconds);
        _timerRoot.SetActive(seconds > 0);
    }
}
