using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>Sends commands to the server of the wallets one after the other, each until it is accepted or given up.</summary>
/// <param name="owner">Begins the lines of the log.</param>
public sealed class CommandQueue(ServerLine line, string owner)
{
    private readonly Queue<(CommandType Command, Dictionary<string, string?>? Fields, string LogText, Action<RawNode?> OnEnd)>
        _requests = [];

    /// <param name="onEnd">Gets null if the command was given up.</param>
    /// <param name="logText">Names the request in the log, if its command doesn't say enough.</param>
    public void Add(CommandType command, Dictionary<string, string?>? fields, Action<RawNode?> onEnd, string? logText = null)
    {
        _requests.Enqueue((command, fields, logText ?? command.ToString(), onEnd));
        if (_requests.Count == 1)
            SendFirst();
    }

    private void SendFirst()
    {
        var (command, fields, logText, _) = _requests.Peek();
        line.Insist(line.Urls.ServerTraderUrl, command, fields, RetryRule.Wallet, End, new(owner, logText));
    }

    /// <summary>The next one is sent first: a callback that fails must not block the queue.</summary>
    private void End(RawNode? reply)
    {
        var onEnd = _requests.Dequeue().OnEnd;
        if (_requests.Count > 0)
            SendFirst();

        onEnd(reply);
    }
}
