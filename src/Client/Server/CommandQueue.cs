using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Server;

/// <summary>Sends commands to the server of the wallets one after the other, each until it is accepted or given up.</summary>
public sealed class CommandQueue(ServerLine line)
{
    private readonly Queue<(CommandType Command, Dictionary<string, string?>? Fields, Action<RawNode?> OnEnd)> _requests = [];

    /// <param name="onEnd">Gets null if the command was given up.</param>
    public void Add(CommandType command, Dictionary<string, string?>? fields, Action<RawNode?> onEnd)
    {
        _requests.Enqueue((command, fields, onEnd));
        if (_requests.Count == 1)
            SendFirst();
    }

    private void SendFirst()
    {
        var (command, fields, _) = _requests.Peek();
        line.Insist(line.Urls.ServerTraderUrl, command, fields, RetryRule.Wallet, End);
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
