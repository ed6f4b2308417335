/*
 * Draws one cell of the report, for either an item stack or a building, and counts its amount up
 * when the reward is doubled. Setup stores the entry, which the tooltip and the animation read
 * later, so it has to run before them. Init comes earlier still, since Setup needs the manager for
 * the rarity.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>An item that the workers made, or a building that they finished.</summary>
public sealed class WelcomeBackItemController : ControllerBase, ITooltipInfoProvider, IInstantiableUiElement
{
    [Authored] private Text _amountLabel;
    [Authored] private Image _icon;
    [Authored] private Image _buildingItemBackground;
    [Authored] private CellRarityController _rarity;

    private GameManager _manager = null!;
    private AfkItemInfo _entry = null!;

    public void Init(GameManager manager) => _manager = manager;

    public void Setup(AfkItemInfo entry)
    {
        StopAll(); // It may still count for the report before.
        _entry = entry;
        // The stack wins if an entry has both; the building's picture is only the fallback.
        _icon.SetSprite(entry.Stack?.Sprite ?? entry.Building?.View.Sprite);
        _rarity.Setup(entry.Stack?.GetRarity(_manager.RunningPlayer.BattlepassLevel) ?? Rarity.Unknown);
        _buildingItemBackground.Owner.SetActive(entry.Stack is null);
        var color = entry.Building?.Type switch
        {
            "workbench" => "accent",
            "construction" => "good",
            _ => "info",
        };
        _buildingItemBackground.Color = Stage.Ui.Theme.Color(color) with { A = 0.3f };
        // A single piece shows no number, so an amount of 1 leaves the label blank and 2 is the
        // first to be written.
        _amountLabel.Value = entry.Amount < 2 ? "" : entry.Amount.ToStringLookup();
        // Undoes the "gain" colour that AnimateDoubling leaves on the label.
        _amountLabel.Color = Stage.Ui.Theme.Color("ink");
    }

    public void AnimateDoubling()
    {
        _amountLabel.Color = Stage.Ui.Theme.Color("gain");
        Run(CountUp(_entry.Amount));
    }

    /// <summary>
    /// Needs an entry with a stack or a building; WelcomeBackRow filters out those with neither.
    /// </summary>
    public ITooltipModel GetTooltipModel() =>
        TooltipModel.BuildFromRecipeIngredientId(_entry.Stack?.Id ?? _entry.Building!.Id, _manager.RunningWorld);

    /// <summary>Takes a second.</summary>
    private IEnumerator CountUp(int amount)
    {
        // Adds the share of the second that has passed, cut to a whole number: an amount of 10
        // shows 15 at half time.
        for (var part = 0f; part < 1; part += Stage.Time.RealDelta)
        {
            _amountLabel.ShowNumber(amount + (int)(amount * part));
            yield return null;
        }

        // The loop ends before it shows the full share, so the exact double is written here: 20
        // for an amount of 10.
        _amountLabel.ShowNumber(amount * 2);
    }
}
