/*
 * Shows the abilities learned on this run as icons, with a tooltip that lists them. Show takes the
 * list from the cave model and keeps it; GetTooltipModel builds from that same list, so icons and
 * tooltip agree until the next Show.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>The abilities that the player has learned on this run.</summary>
public sealed class SpiritCaveAbilityIconsController : ControllerBase, ITooltipInfoProvider
{
    [Authored] private Text _label;
    [Authored] private SpiritCaveAbilityIcon[] _icons;

    /// <summary>
    /// Starts empty, so a tooltip asked for before the first Show is simply absent.
    /// </summary>
    private IReadOnlyList<SpiritCaveAbilityModel> _learned = [];

    public void Show(SpiritCaveModel cave)
    {
        _learned = cave.Abilities.GetLearnedAbilities();
        _label.SetLocalizedText("ui_cave_learned".ToLocalized(cave.Abilities.SpentPoints, cave.GetRoomsCount()));
        for (var i = 0; i < _icons.Length; i++)
        {
            // Unused icons are hidden. Abilities beyond the number of icons get no picture but
            // still appear in the tooltip.
            _icons[i].Owner.SetActive(i < _learned.Count);
            if (i < _learned.Count)
                _icons[i].Setup(_learned[i].Description, _learned[i].Level, playAnimation: true);
        }
    }

    public ITooltipModel? GetTooltipModel()
    {
        var model = new StatusBarTooltipModel();
        model.SpiritCaveAbilities.AddRange(
            _learned.Select(static ability => new SpiritCaveAbilityTooltipItemModel(ability.Description.Id, ability.Level)));
        // Null rather than an empty model, so that no blank tooltip is offered.
        return _learned.Count > 0 ? model : null;
    }
}
