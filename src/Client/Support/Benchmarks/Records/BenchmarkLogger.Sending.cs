using System.Collections;
using System.Text;
using Murvel.Platform.Textures;

namespace Murvel.Client.Support;

/// <content>Sends the report to a chat: its header as a message, and the rest as files that answer it.</content>
public sealed partial class BenchmarkLogger
{
    /// <summary>Seconds that the chat may take for each message or file.</summary>
    private const int SendingTime = 5;

    private Task? _sendLogsTask;
    private volatile int _sent;

    public bool IsSendingLogs => _sendLogsTask is { IsCompleted: false };

    /// <summary>Forgets what was collected, and sends it if somebody is there to receive it. While another report is being sent nothing happens.</summary>
    public void StartSendingLogs()
    {
        if (IsSendingLogs)
            return;

        var (header, logs, screenshots) = (MakeHeaderMessage(), MakeLogText(), _screenshots.ToList());
        _logs.Clear();
        _screenshots.Clear();
        if (settings.Receiver is { } receiver)
            _sendLogsTask = Task.Run(() => TrySendLogsToSlack(receiver, header, logs, screenshots));
    }

    public IEnumerator WaitForSendingLogs()
    {
        var (sent, end) = (_sent, stage.Time.RealNow + SendingTime);
        while (IsSendingLogs && stage.Time.RealNow < end)
        {
            if (sent != _sent)
                (sent, end) = (_sent, stage.Time.RealNow + SendingTime);
            yield return null;
        }

        if (IsSendingLogs)
            stage.Log.Error($"Failed to send logs to Slack in {SendingTime} seconds");
        else if (_sendLogsTask?.Exception is { InnerException: { } error })
            stage.Log.Error($"Failed to send logs to Slack: {error.Message}");
        _sendLogsTask = null;
    }

    private async Task TrySendLogsToSlack(SlackBot receiver, string header, string logs, List<(string Name, Texture Picture)> screenshots)
    {
        using var http = new HttpClient();
        var (slackChannelId, thread) = await receiver.Post(http, header);
        _sent++;
        if (logs.Length > 0)
            await Attach("log.txt", Encoding.UTF8.GetBytes(logs));
        foreach (var (name, picture) in screenshots)
            await Attach($"{name}.png", Png.Write(picture));
        if (settings.AttachLogFile)
            await TrySendFullClientLog(Attach);

        async Task Attach(string name, byte[] file)
        {
            await receiver.Attach(http, slackChannelId, thread, name, file);
            _sent++;
        }
    }

    private async Task TrySendFullClientLog(Func<string, byte[], Task> attach)
    {
        foreach (var (name, log) in readClientLogs())
            await attach($"{name}.txt", log);
    }
}
