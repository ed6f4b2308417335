using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The player's health above a fullscreen window, which hides the HUD while the world goes on.</summary>
public sealed class HostHealthView : ControllerBase
{
    [Authored] private HealthBarController _healthBar;
    [Authored] private HungryLabelComponent _label;

    /// <param name="character">Null hides it.</param>
    public void Show(CharacterModel? character)
    {
        EndListeningWhileShown();
        Owner.SetActive(character is not null);
        _healthBar.SetCharacter(character);
        if (character is not { Stats.Health: var health })
            return;

        _label.Stop();
        _label.SetAmount(Math.Max(0, health.Amount), health.Maximum, isIncrease: false);
        var shown = health.Amount;
        ListenWhileShown(_healthBar, nameof(_healthBar.Changed), () =>
        {
            _label.SetAmount(Math.Max(0, health.Amount), health.Maximum, isIncrease: health.Amount > shown);
            shown = health.Amount;
        });
    }
}
