/*
 * Stands for consent given without a question: RetrieveStatus calls back before it returns, the
 * dialog does nothing, and events get no consent fields.
 */
namespace Murvel.Client.Support;

/// <summary>Where nobody has to be asked.</summary>
public sealed class DisabledConsentBehavior : IConsentBehavior
{
    public bool IsGDPRApplicable => false;

    public bool IsConsentFormSupported => false;

    public bool DataUsageConsent => true;

    public void RetrieveStatus(Action onStatusRetrieved) => onStatusRetrieved();

    public void ShowGDPRDialog()
    {
    }

    public void AddConsentDataToEvent(IDictionary<string, string> eventData)
    {
    }
}
