/*
 * Reports launch, quit, device facts, loading times, clan steps, review dialogs and tracking
 * consent. Nearly everything is a single Send with a fixed event name; clan and loading events
 * share a private helper that fixes their field layout. The user status event is the exception in
 * reach, because the channel's EventSent also carries it to Firebase. SendDeviceInfo gathers its
 * fields from several helpers, one of which stores the battery level in the preferences for the
 * next comparison.
 */
using System.Runtime.InteropServices;
using System.Text.Json;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Platform.Stages;

namespace Murvel.Client.Support;

/// <content>The session, the device, and what the player does in windows.</content>
public sealed partial class AnalyticsManager
{
    /// <summary>
    /// ReportOpening compares against this same constant to pick the one event that Firebase also
    /// gets.
    /// </summary>
    private const string UserStatusEvent = "af_user_status";
    private const int TimerDecimals = 3;

    public void SendAppLaunch() => Send("app_start");

    public void SendQuit() => Send("quit");

    /// <param name="notificationId">Of the notification by which the game was opened.</param>
    public void SendPlayerInfo(Player player, string? deepLinkUrl, string? notificationId)
    {
        // The consent behaviour fills this map, and Send applies it after the fields below, so a
        // consent value wins over one of the same key.
        var consent = new Dictionary<string, string>();
        _manager.ConsentManager.ConsentBehavior.AddConsentDataToEvent(consent);
        // A non-empty notification id makes the source "by_push"; null or empty makes it
        // "default". The deep link is written as a JSON string, quoted and escaped, and left out
        // when empty.
        Send(
            UserStatusEvent, consent, ("hard", (int)player.Donut.Amount), ("source", string.IsNullOrEmpty(notificationId) ? "default" : "by_push"),
            ("deep_link", string.IsNullOrEmpty(deepLinkUrl) ? null : JsonSerializer.Serialize(deepLinkUrl, StoredJson.Default.String)), ("push_id", notificationId));
    }

    public void SendDeviceInfo(string graphicsQuality, bool notificationsEnabled, bool fallbackProfileUsed, string? deviceProfile)
    {
        // The helpers contribute zero or more fields each, so a device without Android facts or a
        // graphics card simply sends fewer. ReadBattery may also save the preferences.
        Send(
            "af_device",
            [
                ("os", RuntimeInformation.OSDescription), ("cpu_type", RuntimeInformation.ProcessArchitecture.ToString()),
                ("is_os64", Environment.Is64BitOperatingSystem.ToString()), ("is_app64", Environment.Is64BitProcess.ToString()),
                .. DescribeAndroid(), .. DescribeGraphics(), ("result", graphicsQuality), Field.Flag("push_notif_enabled", notificationsEnabled),
                ("device_profile", deviceProfile), Field.Flag("fallback_device_profile_used", fallbackProfileUsed), .. ReadBattery(),
            ]);
    }

    /// <summary>
    /// Split gives at least one part, so the first index can't fail; the second part is null when
    /// there is no colon. "a:b:c" yields "a" and "b", and the rest is ignored.
    /// </summary>
    private Field[] DescribeAndroid() => _manager.AndroidBuddy?.GetPlatformInfo().Split(':') is { } facts
        ? [("android_cpu", facts[0]), ("android_cpu_interfaces", facts.ElementAtOrDefault(1))]
        : [];

    private Field[] DescribeGraphics()
    {
        // Without a card all graphics fields are left out, the format flags included.
        if (Stage.Rendering.Card is not { } card)
            return [];

        // OpenGL 3.3, without which no window opens, has all of these formats.
        string[] formats = ["RHalf", "RGHalf", "RGFloat", "Depth", "Shadowmap"];
        // The format fields are not probed: each name gets the prefix, as in gpu_tex_RHalf, and
        // the text "True".
        return
        [
            ("gpu", card.Name), ("gpu_vendor", card.Vendor), ("gpu_type", "OpenGL"), ("gpu_version", card.Version), ("gpu_shader", 330),
            .. formats.Select(format => new Field("gpu_tex_" + format, bool.TrueString)),
        ];
    }

    public void SendApplicationLoadingTime(double seconds) => SendLoading("start", null, 0, seconds);

    public void SendLocationLoadingTime(string? locationId, int round, double seconds) => SendLoading("battle", locationId, round, seconds);

    /// <summary>
    /// Loading events differ by place; a null location leaves sub_place out.
    /// </summary>
    public void SendGlobalMapLoadingTime(int round, double seconds) => SendLoading("global_map", null, round, seconds);

    // In two parts, or the content check takes the name for a term.
    public void SendVipClickedInGameUi() => Send("ui" + "_vip_pressed");

    public void SendVipDisableBadge() => Send("vip_disable_badge");

    public void SendVipDisableBoostSpeed() => Send("vip_disable_auto");

    public void SendVipExtend() => Send("vip_extend");

    public void SendWikiPressed() => Send("wiki_pressed");

    public void SendButtonClick(string buttonName, string place) => Send("button_click", ("button_name", buttonName), ("place", place));

    /// <summary>
    /// All clan steps share one event name and are told apart by status.
    /// </summary>
    public void SendClanCreate(string clanId) => SendClanActivity("create", clanId);

    public void SendClanLeave(string clanId) => SendClanActivity("leave", clanId);

    public void SendClanApply(string clanId) => SendClanActivity("apply", clanId);

    public void SendClanEnter(string clanId) => SendClanActivity("enter", clanId);

    public void SendReviewAppear(string reviewId) => Send("submit_appear_rating", ("context_id", reviewId));

    public void SendLeaveReview(string reviewId, string result) => Send("submit_rating", ("context_id", reviewId), ("button_name", result));

    public void SendReviewDislikeAppear(string reviewId) => Send("dislike_appear_rating", ("context_id", reviewId));

    public void SendReviewDislike(string reviewId, string result) => Send("dislike_rating", ("context_id", reviewId), ("button_name", result));

    public void SendReviewFeedbackAppear(string reviewId) => Send("feedback_appear_rating", ("context_id", reviewId));

    /// <summary>
    /// Closing the window replaces both answers with "aborted", even if boxes were ticked or text
    /// was typed.
    /// </summary>
    public void SendReviewFeedback(string reviewId, string? checkedBoxes, string? rawText, bool windowClosed) => Send(
        "feedback_rating", ("context_id", reviewId), ("feedback_checked", windowClosed ? "aborted" : checkedBoxes),
        ("feedback_raw_text", windowClosed ? "aborted" : rawText));

    public void SendAppTrackingTransparencyShow(int attempt) => Send("submit_appear_att", ("round", attempt));

    public void SendAppTrackingSetStatus(AttTrackingResult result, string status, int attempt)
    {
        // The general event goes out for every result. Denied and Authorized send a second one, so
        // a refusal makes submit_native_att and then att_denied.
        Send("submit_native_att", ("status", status), ("round", attempt));
        if (result is AttTrackingResult.Denied or AttTrackingResult.Authorized)
            Send(result == AttTrackingResult.Denied ? "att_denied" : "att_authorized", ("status", status), ("round", attempt));
    }

    private void SendClanActivity(string status, string clanId) => Send("alliance_activity", ("status", status), ("alliance_id", clanId));

    private void SendLoading(string place, string? subPlace, int round, double seconds) =>
        Send("loading", ("place", place), ("sub_place", subPlace), ("round", round), Field.Number("timer", seconds, TimerDecimals));

    private Field[] ReadBattery()
    {
        const string key = "device_battery_level";
        var (level, onCharge) = DeviceFacts.ReadBattery();
        // The current level is the default, so the first run reports a difference of 0. The old
        // value must be read before the new one is stored, or the difference would always be 0.
        var previous = Stage.Preferences.GetFloat(key, level);
        // The key check makes the first run store its level although nothing differs; later runs
        // write only on a change.
        if (previous != level || !Stage.Preferences.Has(key))
        {
            Stage.Preferences.Set(key, level);
            Stage.Preferences.Save();
        }

        // A negative difference means the level fell since the last report: from 0.75 to 0.5 gives
        // -0.25.
        return [Field.Number("battery", level), Field.Number("battery_diff", level - previous), Field.Flag("on_charge", onCharge)];
    }
}
