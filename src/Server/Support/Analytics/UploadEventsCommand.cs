/*
 * Checks a pack's size and checksum against the numbers sent with it, unpacks it and appends the
 * events to the EventLog. The caller's address goes along, since the log counts each network's
 * share of the day. A pack that doesn't match, can't be unpacked or finds no room ends in a
 * CommandException.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Analytics;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Support;

/// <summary>Takes a pack of analytics events. They are kept without the account that sent them.</summary>
public sealed class UploadEventsCommand(EventLog log) : ICommand
{
    public CommandType Name => CommandType.cte_upload;

    /// <summary>A pack may be left over from an earlier session.</summary>
    public Access Access => Access.Account;

    public int LargestRequest => ClientToEtlBuffer.BufferSize;

    public Task<JsonObject> RunAsync(CommandRequest request)
    {
        var data = request.File("data");
        var (length, count) = (request.Number<int>("ulength"), request.Number<int>("count"));
        if (data.Length != request.Number<int>("length") || BinaryHash.Hash(data) != request.Number<int>("checksum"))
            throw new CommandException("damaged pack");

        return log.TryAppend(Unpack(data, length, count), request.Caller) ? Task.FromResult(Reply.Ok()) : throw new CommandException("no room for events");
    }

    /// <summary>
    /// The sizes come from the client and may not fit the data, so whatever the reader throws,
    /// except for lack of memory, counts as damage.
    /// </summary>
    private static List<Dictionary<string, string>> Unpack(byte[] data, int length, int count)
    {
        try
        {
            return ClientToEtlBuffer.AsReader().UnpackBuffer(data, length, count);
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            throw new CommandException("damaged pack");
        }
    }
}
