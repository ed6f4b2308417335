using System.Buffers.Binary;

namespace Murvel.Shared.Network;

/// <content>Paired requests: each waits for the one reply that carries its nonce.</content>
public partial class WsClient
{
    private readonly Dictionary<uint, Request> _requestsMap = [];
    private uint _nextNonce;

    /// <summary>Why a paired request got no answer; the code of a time-out is <see cref="ResponseCode.Ok"/>.</summary>
    public sealed record ResponseFailed(ResponseCode ErrorCode, string Message);

    public void SendRequest<TReq, TAns>(TReq request, Action<TAns> onSuccess, Action<ResponseFailed> onFailed)
        where TReq : class
        where TAns : class
    {
        var pending = new Request(request, _nextNonce, new CancellationTokenSource(_pairResponseTimeout), OnSuccess, onFailed);
        unchecked
        {
            _nextNonce++;
        }

        pending.Token.Token.Register(() => pending.FailData =
            new ResponseFailed(ResponseCode.Ok, $"Request timeout (was waiting for {typeof(TAns).Name})"));
        _requestsMap[pending.Nonce] = pending;
        SendCommand(pending);

        void OnSuccess(ReadOnlyMemory<byte> body)
        {
            try
            {
                onSuccess(Decode<TAns>(_commandsRegistry.GetCode<TAns>(), body));
            }
            catch (Exception e)
            {
                _logger.LogException("Error handling success callback: ", e);
            }
        }
    }

    private void ProcessPairReply(ReadOnlyMemory<byte> message)
    {
        const int headerSize = 5;
        if (message.Length < headerSize)
            throw new InvalidDataException("Message too small");

        var nonce = BinaryPrimitives.ReadUInt32LittleEndian(message.Span[1..]);

        // A request whose time is up stays in the map: the next update reports it as failed.
        if (!_requestsMap.TryGetValue(nonce, out var request) || request.Token.IsCancellationRequested)
            return;

        _requestsMap.Remove(nonce);
        request.Token.Dispose();
        if (message.Span[0] == WsHandlerControlCodes.Pair)
            request.OnSuccess(message[headerSize..]);
        else
            Fail(request, ReadError(message[headerSize..]));
    }

    private static ResponseFailed ReadError(ReadOnlyMemory<byte> body)
    {
        using var reader = new BinaryReader(new MemoryStream(body.ToArray()));
        var text = reader.ReadString();
        return new ResponseFailed((ResponseCode)reader.ReadByte(), text);
    }

    /// <summary>At most one request per update, so that a lost server doesn't cost one long frame.</summary>
    private void FailTimedOutRequest()
    {
        if (_requestsMap.Values.FirstOrDefault(request => request.FailData != null) is not { FailData: { } failure } timedOut)
            return;

        _requestsMap.Remove(timedOut.Nonce);
        timedOut.Token.Dispose();
        Fail(timedOut, failure);
    }

    private void Fail(Request request, ResponseFailed failure)
    {
        try
        {
            request.OnFail(failure);
        }
        catch (Exception e)
        {
            _logger.LogException("Error handling fail callback: ", e);
        }
    }

    /// <summary>Answers all that wait, instead of leaving each to its own time-out.</summary>
    protected void AbortRequests()
    {
        var aborted = _requestsMap.Values.ToList();
        _requestsMap.Clear();
        foreach (var request in aborted)
        {
            request.Token.Dispose();
            Fail(request, new ResponseFailed(ResponseCode.InternalError, "Connection aborted"));
        }
    }

    private void ForgetRequests()
    {
        foreach (var request in _requestsMap.Values)
            request.Token.Dispose();
        _requestsMap.Clear();
        _nextNonce = 0;
    }

    private sealed class Request(
        object command,
        uint nonce,
        CancellationTokenSource token,
        Action<ReadOnlyMemory<byte>> onSuccess,
        Action<ResponseFailed> onFail)
    {
        private volatile ResponseFailed? _failData;

        public object Command { get; } = command;

        public uint Nonce { get; } = nonce;

        /// <summary>Fires when the time for the answer is up, counted from the call and not from the sending.</summary>
        public CancellationTokenSource Token { get; } = token;

        public Action<ReadOnlyMemory<byte>> OnSuccess { get; } = onSuccess;

        public Action<ResponseFailed> OnFail { get; } = onFail;

        /// <summary>Set by the timer's thread, read by the update.</summary>
        public ResponseFailed? FailData
        {
            get => _failData;
            set => _failData = value;
        }
    }
}
