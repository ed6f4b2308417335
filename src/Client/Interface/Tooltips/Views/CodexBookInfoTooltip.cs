/*
 * Fills the shared card with an item's sprite, codex name and codex description, and adds its tier
 * at the player's battlepass level.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>An egg or pod, as the codex tells of it.</summary>
public sealed class CodexBookInfoTooltip : CardTooltipView<CodexBookInfoTooltipModel>
{
    [Authored] private Text _tier;

    protected override void Build(CodexBookInfoTooltipModel model)
    {
        var item = model.StackDescription;
        // Without an egg description or an element this is an empty string, which both codex terms
        // still take as their argument.
        var element = item.PetEggDescription?.GetElement()?.Name.ToLocalized() ?? "";
        ShowCard(item.Sprite, item.CodexName.ToLocalized(element), item.CodexDescription.ToLocalized(element));
        _tier.SetLocalizedText(LadderTooltipBuilder.TierTerm.ToLocalized(item.GetTier(World.Player.BattlepassLevel)));
    }
}
