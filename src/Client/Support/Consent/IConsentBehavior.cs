namespace Murvel.Client.Support;

/// <summary>What the player has allowed to be done with data about them.</summary>
public interface IConsentBehavior
{
    /// <summary>They were asked, or will be.</summary>
    bool IsGDPRApplicable { get; }

    /// <summary>They can change their answer in the settings.</summary>
    bool IsConsentFormSupported { get; }

    /// <summary>Events may be sent.</summary>
    bool DataUsageConsent { get; }

    /// <summary>Asks the player if that has to be done, then calls back.</summary>
    void RetrieveStatus(Action onStatusRetrieved);

    void ShowGDPRDialog();

    void AddConsentDataToEvent(IDictionary<string, string> eventData);
}
