/*
 * Runs entries of a JSON rules file against the live game and shows the last result as a line of
 * text. The file is a map of families, each a map of named rules; Draw makes a line of each rule,
 * and a click hands the rule with its family to Try, which picks the type to build from the
 * family's name. Two further tools add an item to the player or wipe one from the world.
 */
using System.Globalization;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Formulas;
using Murvel.Shared.Serialization;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Panels;

/// <summary>
/// Tries rules of the design data in the running game: what a reward gives, whether a requirement holds, how much an amount is, and what a
/// wait costs. The file can be changed while the game runs.
/// </summary>
public sealed class RulesPanel(GameManager game) : IDebugPanel
{
    private RawNode _rules = ReadRules();
    private string _answer = "";
    private string _unwanted = "";

    public string Name => "rules";

    public static RawNode ReadRules() => JSONUtil.ReadJsonFileUnwrap(Path.Combine(GameContent.ToolsFolder, "rules", "rules.json"));

    public void Draw(PanelGui gui)
    {
        if (game.BattleController is not { IsPlaying: true })
            return;

        // Drawn before the rules, so the answer to a click shows on the next pass.
        gui.Label(_answer);
        if (gui.Button("read the file again"))
            _rules = ReadRules();
        foreach (var (family, rules) in _rules)
        {
            gui.Label(family);
            foreach (var (name, rule) in (RawNode)rules!)
            {
                if (gui.Line(name))
                    _answer = $"{name}: {Try(family, (RawNode)rule!)}";
            }
        }

        if (game.UiManager.TooltipsController.LastItem is { } item && gui.Button($"one more {item.Id}, as in the last tooltip"))
            game.RunningPlayer.Character.Inventories.Add(item.CreateStack(game.RunningWorld));

        _unwanted = gui.Field("item", _unwanted);
        // The button stands before the length check so that it is drawn even while the field is
        // empty; a press then does nothing.
        if (gui.Button("take it from everybody") && _unwanted.Length > 0)
            InventoriesHelper.WipeStacks(game.RunningWorld, _unwanted, includingPlayer: true);
    }

    private string Try(string family, RawNode rule)
    {
        var (world, player) = (game.RunningWorld, game.RunningPlayer);
        switch (family)
        {
            // The reward is really awarded, not previewed, so each click changes the game. The
            // family decides who receives it: the player, or the current place on the global map.
            case "rewards" or "rewards of the place":
                IEntity target = family == "rewards" ? player : world.GlobalMap.Current!;
                var result = world.References.BuildTypedDescription<IReward>(rule).Award(target, world);
                GatheringActionViewNotify.Show(game.BattleController!, result);
                return result.GetType().Name;
            case "requirements":
                return world.References.BuildTypedDescription<IRequirement>(rule).Check(player, world) ? "yes" : "no";
            case "prices of three hours":
                // Three hours are passed as 3 * 3600 = 10800.
                return $"{new TimePriceCalculator(rule).Calculate(3 * 3600).Price} donuts";
            // Any other family name lands here, so its rules must describe amounts. At most three
            // decimals are kept: 0.33333 reads as 0.333.
            default:
                return world.References.BuildTypedDescription<IAmount>(rule).Generate(player, world).ToString("0.###", CultureInfo.InvariantCulture);
        }
    }
}
