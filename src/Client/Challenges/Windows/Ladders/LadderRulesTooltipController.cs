/*
 * Fills a ladder's tooltip by comparing the player's record and the ladder's records with the
 * numbers needed for promotion. Build first sets the text and mark of each rule and then decides
 * which rules are visible, so a hidden rule is filled as well.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Challenges;

/// <summary>What it takes to move up, and which of that the player has.</summary>
public sealed class LadderRulesTooltipController : TooltipView<LadderTooltipModel>
{
    [Authored] private Text _warningLabel;
    [Authored] private Text _descriptionLabel;
    [Authored] private LadderRuleElementController _scorePromotionRule;
    [Authored] private LadderRuleElementController _recordsRule;
    [Authored] private LadderRuleElementController _promotionRule;

    protected override void Build(LadderTooltipModel model)
    {
        var ladder = model.LadderModel;
        // Without rules for the division nothing is set, and the labels keep what they held
        // before.
        if (ladder.DivisionViewDescription?.Rules is not { } rules)
            return;

        var (player, needed) = (ladder.PlayerRecord, ladder.PromotionModel);
        var heading = ladder.GetPromotionType(player.Position, player.Score);
        var isTop = ladder.Division == ladder.ViewDescription.MaxDivision;
        _warningLabel.Owner.SetActive(ladder.State.StateType == LadderStateType.Participation && heading == LadderPromotionType.Down);
        _warningLabel.SetTerm(rules.WarningTerm);
        _descriptionLabel.SetTerm(isTop ? rules.MaxDivisionDescriptionTerm : rules.DescriptionTerm);
        _scorePromotionRule.Show(rules.ScorePromotionTerm, needed.Score, player.Score >= needed.Score);
        // This rule counts the ladder's records, not anything of the player: with a capacity of
        // 30, a ladder of 29 records leaves it unmet.
        _recordsRule.Show(rules.BaskedRequirementTerm, needed.Capacity, ladder.Records.Count >= needed.Capacity);
        _promotionRule.Show(rules.PromotionTerm, needed.Place, heading == LadderPromotionType.Up);
        // A needed score of 0 asks for nothing, so its line is hidden. The top division has
        // nowhere to rise to and hides the three rules.
        _scorePromotionRule.Owner.SetActive(!isTop && needed.Score > 0);
        _recordsRule.Owner.SetActive(!isTop);
        _promotionRule.Owner.SetActive(!isTop);
    }
}
