using System.Globalization;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>
/// One game's way to the server. When the progress is replaced it is closed, so that no late reply and no retry of the old game
/// reaches the new one.
/// </summary>
public sealed class ServerLine(GameManager manager)
{
    public GameManager Manager => manager;

    public bool IsClosed { get; private set; }

    public UserUrls Urls => manager.UserUrls;

    public MaskedLog Log => manager.RequestManager.Log;

    public string BuildNumber => manager.Settings.BuildNumber.ToString(CultureInfo.InvariantCulture);

    /// <summary>That of the player's last save.</summary>
    public string Revision => (manager.Player?.LastSaveRevision ?? 0).ToString(CultureInfo.InvariantCulture);

    /// <param name="onReply">Is told whether a reply arrived. If none did, "error" says why.</param>
    /// <param name="isSlow">The server may take longer than usual.</param>
    public void Post(
        string url, CommandType command, Dictionary<string, string?>? fields, Action<bool, RawNode> onReply, bool log = false,
        bool isSlow = false, Dictionary<string, byte[]>? files = null)
    {
        if (IsClosed)
            return;

        manager.RequestManager.RequestPostToJsonServer(url, command, fields, files, Receive, log, isSlow);

        void Receive(bool arrived, RawNode reply)
        {
            if (!IsClosed)
                onReply(arrived, reply);
        }
    }

    /// <summary>Posts a command until it is accepted, and calls back once: with the reply, or with null after the last try.</summary>
    /// <param name="subject">Names the request in the log; without it only failures are logged.</param>
    /// <param name="log">Also logs what is sent and what comes back.</param>
    public void Insist(
        string url, CommandType command, Dictionary<string, string?>? fields, RetryRule rule, Action<RawNode?> onEnd,
        LogSubject? subject = null, bool log = false)
    {
        Try(1);

        void Try(int tries)
        {
            if (subject is var (owner, text))
                Log.Info($"{owner} request {text} started, retry:{tries - 1}");
            Post(url, command, fields, (arrived, reply) => Receive(tries, arrived, reply), log);
        }

        void Receive(int tries, bool arrived, RawNode reply)
        {
            var isAccepted = arrived && reply.IsAccepted();
            var name = subject is var (owner, text) ? $"{owner} response {text}" : $"response {command}";
            if (!isAccepted)
                Log.Error($"{name} Error result:{reply.Text("result")} err:{reply.Text("error")}");
            else if (subject is not null)
                Log.Info($"{name} {reply.Text("result")} success");

            if (tries < rule.Tries && (!isAccepted || manager.Settings.Development.TestProtocolRetry))
                Later(rule.Delay, () => Try(tries + 1));
            else
                onEnd(isAccepted ? reply : null);
        }
    }

    /// <summary>Runs on a later frame, even after 0 seconds.</summary>
    public void Later(float seconds, Action action) => manager.DeferredCall(seconds, () =>
    {
        if (!IsClosed)
            action();
    });

    public void Close() => IsClosed = true;
}

/// <summary>How the log names a request: who sends it, and what it is about.</summary>
public sealed record LogSubject(string Owner, string Text);

/// <summary>How often a command is sent at most, and the seconds between two tries.</summary>
public sealed record RetryRule(int Tries, float Delay)
{
    /// <summary>For gold and VIP time.</summary>
    public static RetryRule Wallet { get; } = new(5, 5);
}
