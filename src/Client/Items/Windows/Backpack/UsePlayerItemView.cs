/*
 * Shows the player's name, level and health beside a button, and raises OnClick when that button
 * is pressed. The level is written once at init and again on each level change, while the health
 * bar is bound to the hero until disposal hands it null.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The player, as one of those on whom an item can be used.</summary>
public sealed class UsePlayerItemView : HudPart
{
    [Authored] private Button _button;
    [Authored] private Text _nameLabel;
    [Authored] private Text _levelLabel;
    [Authored] private HealthBarController _healthBar;

    public event Action? OnClick;

    protected override void OnInit()
    {
        // An empty name is replaced by a localized term, so the label isn't left blank.
        _nameLabel.SetLocalizedText(Player.Name.Length > 0 ? TextHelper.NoParse(Player.Name) : "ui_stats_nameless".ToLocalized());
        _healthBar.SetCharacter(Hero);
        Listen(_button, nameof(Button.Clicked), () => OnClick?.Invoke());
        // The event's two numbers are ignored, because UpdateLevel reads the current level from
        // the player.
        Listen(Hero, nameof(Hero.OnLevelChanged), (int _, int _) => UpdateLevel());
        UpdateLevel();
    }

    protected override void OnDispose() => _healthBar.SetCharacter(null);

    private void UpdateLevel() => _levelLabel.SetNumber(Player.Level);
}
