using System.Collections;
using System.Net.Http.Json;

namespace Murvel.Client.Support;

/// <content>Sends the text of the report to a chat. The pictures stay in the report's folder.</content>
public sealed partial class BenchmarkLogger
{
    /// <summary>Seconds.</summary>
    private const int SendingTime = 5;

    /// <summary>Characters that a chat takes in one message.</summary>
    private const int LongestMessage = 30_000;

    private Task? _sendLogsTask;

    public bool IsSendingLogs => _sendLogsTask is { IsCompleted: false };

    /// <summary>The report that was written last. Nothing happens without an address, or while another is being sent.</summary>
    public void StartSendingLogs()
    {
        if (settings.Enabled && !IsSendingLogs)
            _sendLogsTask = Task.Run(() => TrySendLogsToSlack(_report));
    }

    public IEnumerator WaitForSendingLogs()
    {
        var end = stage.Time.RealNow + SendingTime;
        while (IsSendingLogs && stage.Time.RealNow < end)
            yield return null;

        if (IsSendingLogs)
            stage.Log.Error($"Failed to send logs to Slack in {SendingTime} seconds");
        else if (_sendLogsTask?.Exception is { InnerException: { } error })
            stage.Log.Error($"Failed to send logs to Slack: {error.Message}");
        _sendLogsTask = null;
    }

    private async Task TrySendLogsToSlack(string report)
    {
        var text = report.Length <= LongestMessage ? report : report[..LongestMessage] + "\n…";
        var message = new Dictionary<string, string> { ["text"] = text };
        if (!string.IsNullOrEmpty(settings.SlackChannelId))
            message["channel"] = settings.SlackChannelId;
        using var http = new HttpClient();
        using var response = await http.PostAsJsonAsync(settings.ReportAddress, message);
        response.EnsureSuccessStatusCode();
    }
}
