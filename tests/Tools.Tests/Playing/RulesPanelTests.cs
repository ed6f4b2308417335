/*
 * Tries the rules in the running game by pressing their buttons in RulesPanel, one after another,
 * and compares the answers with a fixed list. TryAll takes the names from RulesPanel.ReadRules and
 * collects the label that the panel shows for each. The answers are compared in the order of the
 * rules, so adding, moving or renaming a rule means changing the list as well.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Ui;
using Murvel.Tools.Panels;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Tests.Playing;

/// <summary>Rules that are tried in the running game; this needs a screen, be it a virtual one.</summary>
[Collection("window")]
public sealed class RulesPanelTests
{
    private readonly List<string> _answers = [];
    /// <summary>
    /// Becomes true when the message dialog is open after any one rule, and |= keeps it true
    /// through the rules that follow.
    /// </summary>
    private bool _isTold;

    [Fact]
    public void EveryRuleOfTheFileHasAnAnswer()
    {
        using var developerGame = new DeveloperGame();
        developerGame.Play(game => TryAll(game));

        Assert.True(_isTold);
        Assert.Equal(
            [
                "a visit to the barber, with a word at the first: StaticResourceWithNotifyRewardResult", "a stamp: EmptyRewardResult", "nothing: EmptyRewardResult",
                "a cutlass of one's own, half worn: DurabilityInventoryStackRewardResult", "the same in the inbox, as a gift: CompositeRewardResult",
                "one more, with settled values: ShopInboxRewardResult", "three logs go up in smoke: EmptyRewardResult",
                "wood, or stone for the advanced: CompositeRewardResult",
                "donuts, as if they were bought: StaticResourceRewardResult", "a new fair, down to its ring: EmptyRewardResult",
                "the wrecks that still move are fetched: EmptyRewardResult",
                "rides a stag: no", "the arena rests: no", "learns to walk: no", "the clan's canteen has a kettle: no",
                "tier of the clan's headquarters: 0", "halfway from 100 to 200: 150", "the least of three: 5",
                "five donuts an hour: 15 donuts",
            ],
            _answers);
    }

    private IEnumerator TryAll(GameManager game)
    {
        var panel = new RulesPanel(game);
        var host = RuntimeCheatsHost.Create(game.Stage, [panel], panel);
        yield return game.UntilPlaying();
        foreach (var name in RulesPanel.ReadRules().SelectMany(family => ((Murvel.Shared.Serialization.RawNode)family.Value!).Keys).ToList())
        {
            // Closed before the press, so that a message left by the last rule is not taken for
            // one of this rule.
            game.DialogsManager.CloseAllDialogs();
            // Searches the labels anew at each call. An answer starts with the rule's name, a
            // colon and a space, as in "rides a stag: no", so the button's own label does not
            // match.
            IEnumerable<string> Answers() =>
                host.Owner.Down<Text>().Select(label => label.Value).Where(text => text.StartsWith($"{name}: ", StringComparison.Ordinal));

            host.Owner.Down<Button>().Find(line => line.Owner.Down<Text>().Exists(label => label.Value == name))!.OnSubmit();
            // Waits up to 100 times 0.1 seconds, about 10 seconds. If there is still no answer,
            // First below throws and the test fails with that error.
            for (var tries = 0; tries < 100 && !Answers().Any(); tries++)
                yield return Wait.RealSeconds(0.1f);
            yield return Wait.RealSeconds(0.3f);
            _answers.Add(Answers().First());
            _isTold |= game.DialogsManager.Get<ShowMessageNotifyDialog>() is { IsShow: true };
        }

        game.CloseApp();
    }
}
