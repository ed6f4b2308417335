/*
 * Shows a header, a player's name, a body text and achievement icons, all refilled from the model
 * at each Build.
 */
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A player's card.</summary>
public sealed class ProfileInfoTooltipController : TooltipView<ProfileInfoTooltipModel>
{
    [Authored] private Text _header;
    [Authored] private Text _playerName;
    [Authored] private Text _text;
    [Authored] private AchievementIconsController _achievements;

    public override bool Interactable => true;

    protected override void Build(ProfileInfoTooltipModel model)
    {
        _header.SetTerm(model.Header);
        // The name is ready text, not a term to look up as the header and body are.
        _playerName.SetLocalizedText(TextHelper.NoParse(model.PlayerName));
        _text.SetTerm(model.Body);
        // The icons get their manager before Setup hands them this player's achievements.
        _achievements.Init(Manager);
        _achievements.Setup(model.Achievements);
    }
}
