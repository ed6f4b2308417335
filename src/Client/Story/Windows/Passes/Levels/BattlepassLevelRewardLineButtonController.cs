/*
 * Shows a line's icon, name and state beside a button that offers its pack. Setup keeps the
 * parameters it was given, and a click passes the controller itself to OnClick, so a listener can
 * read from it what is being bought. Init must run once for clicks to arrive.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>Names a line, and sells it where it isn't the player's yet.</summary>
public sealed class BattlepassLevelRewardLineButtonController : ControllerBase
{
    [Authored] private Image _icon;
    [Authored] private Text _upperText;
    [Authored] private Text _lowerText;
    [Authored] private CombinedPriceButton _button;

    public event Action<BattlepassLevelRewardLineButtonController>? OnClick;

    [NotAuthored] public BattlepassLevelRewardLineParameters LevelRewardLineParameters { get; private set; }

    public void Init() => Listen(_button, nameof(_button.Clicked), () => OnClick?.Invoke(this));

    public void Setup(BattlepassModel battlepass, BattlepassLevelRewardLineParameters parameters, bool unlocked, bool alwaysUnlocked)
    {
        LevelRewardLineParameters = parameters;
        _icon.SetSprite(battlepass.Description.View.LineIcons.GetValueOrDefault(parameters.Line.Id));
        // A line of tier 2 has " T2" after its name; without a tier nothing is added.
        _upperText.SetLocalizedText(parameters.Line.View.Name.ToLocalized() + (parameters.Tier is { } tier ? $" T{tier.Tier}" : ""));
        _lowerText.Owner.SetActive(unlocked);
        // Set even while the text is hidden; alwaysUnlocked tells a free line from a bought one.
        _lowerText.Term = alwaysUnlocked ? "ui_bp_level_reward_free_name" : "ui_bp_level_reward_purchased_name";
        _button.SetupIap(parameters.Pack, parameters.GetBlockedReason(battlepass));
    }
}
