using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>Finds out whether the player has to be asked for consent, and keeps to the answer.</summary>
public sealed class UserConsentManager(GameManager manager)
{
    /// <summary>Until the player's country is known, events wait on this computer.</summary>
    public IConsentBehavior ConsentBehavior { get; private set; } = new DisabledConsentBehavior();

    public bool IsTCFSupported => ConsentBehavior is FormConsentBehavior;

    /// <param name="isoCountry">Where the server takes the player to be.</param>
    public void Init(string? isoCountry)
    {
        ConsentBehavior = !string.IsNullOrEmpty(isoCountry) && manager.ServerConfig.GDPREnabledCountries.Contains(isoCountry.ToUpperInvariant())
            ? new FormConsentBehavior(manager)
            : new DisabledConsentBehavior();
        manager.LogInfo($"consent behavior is disabled:{!IsTCFSupported}, platform supported:True"); // The form is the game's own.
    }
}
