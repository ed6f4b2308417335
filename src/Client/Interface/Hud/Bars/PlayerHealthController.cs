/*
 * Shows the hero's name and health, and leaves the bar itself to HealthBarController. That bar
 * listens to the character and raises Changed, on which the two numbers here are refreshed.
 */
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The player's name and health.</summary>
public sealed class PlayerHealthController : HudPart
{
    [Authored] private Text _nameLabel;
    [Authored] private Text _healthAmountLabel;
    [Authored] private Text _healthMaximumLabel;
    [Authored] private HealthBarController _healthBar;

    public void ResetToDefault() => _healthBar.ResetToDefault();

    protected override void OnInit()
    {
        _healthBar.SetCharacter(Hero);
        Listen(_healthBar, nameof(HealthBarController.Changed), SetHealth);
        Listen(Player, nameof(Player.OnSetPlayerName), ShowName);
        ShowName(Player.Name);
        // Needed because SetCharacter doesn't raise Changed.
        SetHealth();
    }

    /// <summary>
    /// Passing null makes the bar stop listening to the hero.
    /// </summary>
    protected override void OnDispose() => _healthBar.SetCharacter(null);

    private void ShowName(string name) => _nameLabel.Value = TextHelper.NoParse(name);

    private void SetHealth()
    {
        // An amount of -5 is shown as 0.
        _healthAmountLabel.ShowNumber(Math.Max(0, Hero.Stats.Health.Amount));
        _healthMaximumLabel.ShowNumber(Hero.Stats.Health.Maximum);
    }
}
