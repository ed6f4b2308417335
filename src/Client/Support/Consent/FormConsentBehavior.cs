/*
 * Keeps the player's answer in the stage's Preferences and gets it from ConsentDialog.
 * RetrieveStatus asks if no answer is stored yet, while ShowGDPRDialog asks again whatever is
 * stored. Both go through Ask, which writes the keys. The properties and AddConsentDataToEvent
 * read the stored values at each call, so a new answer counts at once.
 */
using System.Globalization;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Input;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>Asks by a form of the game's own. The answer is kept under the keys that consent platforms have in common.</summary>
public sealed class FormConsentBehavior(GameManager manager) : IConsentBehavior
{
    private const string Applies = "IABTCF_gdprApplies";
    private const string PurposeConsents = "IABTCF_PurposeConsents";

    /// <summary>One digit for each purpose that the common standard knows.</summary>
    private const int Purposes = 11;

    private static readonly (string Field, string Key)[] EventFields =
    [
        ("vendor_consents", "IABTCF_VendorConsents"), ("vendor_legitimate", "IABTCF_VendorLegitimateInterests"),
        ("purpose_consents", PurposeConsents), ("purpose_legitimate", "IABTCF_PurposeLegitimateInterests"),
        ("publisher_consents", "IABTCF_PublisherConsent"), ("publisher_legitimate", "IABTCF_PublisherLegitimateInterests"),
    ];

    /// <summary>
    /// Ask stores 1 after a refusal, too, so RetrieveStatus doesn't put the question again to a
    /// player who said no.
    /// </summary>
    public bool IsGDPRApplicable => Preferences.GetInt(Applies) == 1;

    public bool IsConsentFormSupported => true;

    /// <summary>
    /// Ask writes the same digit for all purposes, so the first one tells the answer: "11111111111"
    /// gives true, "00000000000" or an empty text gives false.
    /// </summary>
    public bool DataUsageConsent => Preferences.GetString(PurposeConsents).StartsWith('1');

    private Preferences Preferences => manager.Stage.Preferences;

    public void RetrieveStatus(Action onStatusRetrieved)
    {
        if (IsGDPRApplicable)
            onStatusRetrieved();
        else
            Ask(() =>
            {
                Log("consent status updated");
                onStatusRetrieved();
            });
    }

    public void ShowGDPRDialog() => Ask(() => Log("privacy options updated"));

    public void AddConsentDataToEvent(IDictionary<string, string> eventData)
    {
        eventData["gdpr_applies"] = Preferences.GetInt(Applies).ToString(CultureInfo.InvariantCulture);
        foreach (var (field, key) in EventFields)
            eventData[field] = Preferences.GetString(key);
    }

    private void Log(string text) => manager.LogInfo("[AdMobConsentBehavior] " + text);

    private void Ask(Action onAnswer) => manager.DialogsManager.Get<ConsentDialog>()!.Show(agrees =>
    {
        Preferences.Set(Applies, 1);
        Preferences.Set(PurposeConsents, new string(agrees ? '1' : '0', Purposes));
        // Stored and saved before onAnswer runs, so that the callback already reads the new
        // answer.
        Preferences.Save();
        onAnswer();
    });
}
