using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Json;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Model.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Behaviors.Flow;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Input;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>
/// Sends reports of faults to the game server, one at a time. The player writes some of them in a form; others are the game's own.
/// </summary>
public sealed class UserReportingScript : ManagerBase
{
    /// <summary>Pixels of the longer side of the picture.</summary>
    private const int LargestPicture = 512;

    /// <summary>Seconds in which the window that asked for the report fades away.</summary>
    private const float PictureDelay = 0.5f;

    /// <summary>A minimised window may draw none.</summary>
    private const int LongestWaitForPicture = 60;

    private static readonly TimeSpan UploadTime = TimeSpan.FromMinutes(1);

    private GameManager _manager = null!;
    private Routine? _creating;
    private HttpExchange? _upload;
    private MeasuredContent? _sent;

    /// <summary>The report that is written or sent; none while idle.</summary>
    public UserReport? CurrentUserReport { get; private set; }

    public UserReportingState State => this switch
    {
        { IsSubmitting: true } => UserReportingState.SubmittingForm,
        { CurrentUserReport: not null } => UserReportingState.ShowingForm,
        { _creating: not null } => UserReportingState.CreatingUserReport,
        _ => UserReportingState.Idle,
    };

    public bool IsSubmitting => _upload is not null;

    /// <summary>How much of the report has left, from 0 to 1.</summary>
    public double Progress => _sent?.Progress ?? 0;

    /// <summary>Without an account the server takes nothing.</summary>
    public bool CanSubmit => _manager.PlayerUid.Length > 0;

    public void Init(GameManager manager) => _manager = manager;

    /// <summary>Prepares a report with a picture of what is on the screen now, then calls back. Ignored while another is under way.</summary>
    /// <param name="facts">Of the run that it is about; none for this one.</param>
    public void CreateUserReport(Action<UserReport> onCreated, IReadOnlyDictionary<string, string>? facts = null)
    {
        if (State == UserReportingState.Idle)
            _creating = Run(Create(onCreated, facts));
    }

    /// <summary>Makes a report and sends it without asking the player for words.</summary>
    public void CreateUserReport(string summary, string description, Action? onArrived = null) =>
        CreateUserReport(_ => SubmitUserReportSilent(summary, description, onArrived));

    /// <summary>Sends the current report without a form. It isn't kept if that fails.</summary>
    public void SubmitUserReportSilent(string summary, string description, Action? onArrived = null)
    {
        if (summary.Length == 0)
        {
            Stage.Log.Error("Bug report summary can't be empty or null!");
            CancelUserReport();
            return;
        }

        if (CurrentUserReport is not { } report || IsSubmitting)
            return;
        (report.Summary, report.Description) = (summary, description);
        SubmitUserReport((hasArrived, _) =>
        {
            CancelUserReport();
            if (hasArrived)
                onArrived?.Invoke();
        });
    }

    /// <summary>Sends the current report. It stays for another try if that fails.</summary>
    /// <param name="onEnd">Receives whether it arrived, and the server's name for it, or else its reason.</param>
    public void SubmitUserReport(Action<bool, string> onEnd)
    {
        if (CurrentUserReport is not { } report || IsSubmitting)
            return;
        if (CanSubmit)
            Run(Submit(report, onEnd));
        else
            onEnd(false, "");
    }

    public void CancelUserReport()
    {
        _creating?.Stop();
        (_creating, CurrentUserReport) = (null, null);
    }

    protected override void OnUpdate()
    {
        var input = Stage.Input;
        if (input.Held(Key.LeftShift) && input.Held(Key.LeftAlt) && input.Pressed(Key.B))
            _manager.DialogsManager.Get<BugReportDialog>()?.CreateReport();
    }

    private IEnumerator Create(Action<UserReport> onCreated, IReadOnlyDictionary<string, string>? facts)
    {
        var report = new UserReport { DeviceMetadata = AddPlayer(facts ?? _manager.CrashReporting.UserMetadata) };
        Texture? taken = null;
        if (Stage.Display is { } display)
        {
            yield return Wait.RealSeconds(PictureDelay);
            display.TakeScreenshot(picture => taken = picture);
            for (var frame = 0; taken is null && frame < LongestWaitForPicture; frame++)
                yield return null;
        }

        _manager.FlushLogs();
        var (saves, folder, secrets) = (_manager.CryptoManager.StartedSaves, Stage.Folders.Persistent, Secrets());
        var reading = Task.Run(() =>
        {
            report.Screenshot = taken?.Shrink(LargestPicture);
            return ReportAttachments.Collect(saves, folder, secrets, error => Stage.Log.Exception(error));
        });
        while (!reading.IsCompleted)
            yield return null;
        report.Attachments = reading.Result;
        (CurrentUserReport, _creating) = (report, null);
        onCreated(report);
    }

    /// <summary>By what whoever answers the report tells players apart.</summary>
    private Dictionary<string, string> AddPlayer(IReadOnlyDictionary<string, string> facts) => new(facts)
    {
        ["social_id"] = _manager.SocialId, ["quantile"] = _manager.Player?.Quantile.Id ?? "",
    };

    private string[] Secrets() => [_manager.PlayerAuth, _manager.SessionToken];

    private IEnumerator Submit(UserReport report, Action<bool, string> onEnd)
    {
        var address = _manager.UserUrls.UrlServer + "send_report";
        _sent = new MeasuredContent(Pack(report));
        using var upload = _upload = _manager.RequestManager.StartExchange(
            new HttpRequestMessage(HttpMethod.Post, address) { Content = _sent }, UploadTime);
        while (!upload.IsDone)
            yield return null;
        _upload = null;
        JSONUtil.TryParseText(Encoding.UTF8.GetString(upload.Body), out var reply, _ => { });
        var isStored = upload.Error is null && reply?.IsOk() == true;
        if (isStored)
            CurrentUserReport = null;
        else
            Stage.Log.Warning("the report wasn't sent: " + (upload.Error ?? reply?.Text("error", "no answer")));
        onEnd(isStored, reply?.Text(isStored ? "id" : "error") ?? "");
    }

    private MultipartFormDataContent Pack(UserReport report)
    {
        var settings = _manager.Settings;
        var form = new MultipartFormDataContent
        {
            { new StringContent(report.Summary), "summary" },
            { new StringContent(report.Description), "description" },
            { new StringContent(report.Email), "email" },
            { new StringContent(_manager.Player?.Name ?? ""), "name" },
            { new StringContent(GameRuntimePlatform.CurrentPlatform), "platform" },
            { new StringContent(string.Create(CultureInfo.InvariantCulture, $"{settings.BuildVersion} ({settings.BuildNumber})")), "build" },
            { new StringContent(JsonSerializer.Serialize(report.DeviceMetadata, StoredJson.Default.IReadOnlyDictionaryStringString)), "facts" },
        };
        if (report.Screenshot is { } picture)
            form.Add(new ByteArrayContent(Png.Write(picture)), "picture", "picture");
        foreach (var (name, content) in report.Attachments)
            form.Add(new ByteArrayContent(content), name, name);
        return form;
    }
}
