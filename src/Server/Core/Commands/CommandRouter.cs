/*
 * Finds the endpoint for a command name, opens the caller's account, reads the request and turns
 * the result or the failure into a JSON reply. AnswerAsync is the common path for open and keyed
 * commands. Large requests of accounts pass through RunLargeAsync, which makes them wait for a
 * place before their body is read. Sizes, waiting and upload time are limited here, so that
 * commands get a request that is complete and in memory.
 */
using System.Collections.Concurrent;
using System.Text.Json.Nodes;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Core.Features;
using Murvel.Shared.Network;
using BadHttpRequestException = Microsoft.AspNetCore.Http.BadHttpRequestException;

namespace Murvel.Server.Core;

/// <summary>
/// Brings requests to their commands, once the caller has shown what the command asks for. Every reply is a JSON object with status
/// 200: clients take other codes for a broken connection and try again.
/// </summary>
public sealed class CommandRouter(
    IServiceProvider services, IEnumerable<NamedEndpoint> others, AccountStore accounts, GameServerOptions options) : IDisposable
{
    /// <summary>Bytes of the save of a player of many months.</summary>
    private const int LargeRequest = 512 * 1024;

    /// <summary>So many large requests are held in memory at once, each of another player.</summary>
    private const int LargeRequestsAtOnce = 8;

    /// <summary>From one household. Others needn't wait for its slow uploads.</summary>
    private const int LargeRequestsOfNetwork = LargeRequestsAtOnce / 2;

    /// <summary>
    /// Requests of one network that may wait for its share; one more is refused as busy.
    /// </summary>
    private const int LongestQueue = 1000;

    /// <summary>
    /// Commands and the other endpoints share one set of names. A name that occurs twice throws
    /// here, when the router is made.
    /// </summary>
    private readonly IReadOnlyDictionary<string, IEndpoint> _endpoints = Implementations.Create<ICommand>(services)
        .Select(command => new NamedEndpoint(CommandTypeDescription.GetRequest(command.Name), command)).Concat(others)
        .ToDictionary(named => named.Name, named => named.Endpoint);

    /// <summary>Bytes a second, below which even a usual save wouldn't arrive in time.</summary>
    private readonly MinDataRate _slowestUpload = new(LargeRequest / options.UploadTime.TotalSeconds, gracePeriod: TimeSpan.FromSeconds(5));

    /// <summary>
    /// One limiter for each network: 4 of its large requests go on, the next ones queue.
    /// </summary>
    private readonly PartitionedRateLimiter<string> _networks = PartitionedRateLimiter.Create((string network) =>
        RateLimitPartition.GetConcurrencyLimiter(
            network, static _ => new ConcurrencyLimiterOptions { PermitLimit = LargeRequestsOfNetwork, QueueLimit = LongestQueue }));

    private readonly LargeReplies _largeReplies = new();
    private readonly SemaphoreSlim _largeRequests = new(LargeRequestsAtOnce);
    /// <summary>
    /// Used as a set of the accounts with a large request under way; the value has no meaning.
    /// </summary>
    private readonly ConcurrentDictionary<string, bool> _uploaders = new();

    public Task<JsonObject> RunOpenAsync(string command, HttpRequest request) => AnswerAsync(command, request, null);

    public Task<JsonObject> RunAsync(string uid, string auth, string command, HttpRequest request) => AnswerAsync(command, request, (uid, auth));

    public void Dispose()
    {
        _networks.Dispose();
        _largeReplies.Dispose();
    }

    private static async Task<JsonObject> RunAsync(IEndpoint command, HttpRequest http, Account? account, CancellationToken late)
    {
        // Has to be set before the body is read, as the server refuses a change after that. A
        // larger form then fails in ReadFormAsync.
        http.HttpContext.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = command.LargestRequest;
        var request = await ReadAsync(http, account, late);
        // A Look command asks for the session token unless the account was opened as a visitor;
        // Account and Open never do. An open command has no account, and the order of the
        // conditions keeps it from being read. The token is itself a field, so this can't be
        // checked before the request is read.
        var needsSession = command.Access == Access.Session || (command.Access == Access.Look && !request.Account.IsVisitor);
        if (needsSession && !request.Account.IsSession(request.Text("sessionToken")))
            throw new CommandException(CommandException.SessionExpired);
        return await command.RunAsync(request);
    }

    private static async Task<CommandRequest> ReadAsync(HttpRequest request, Account? account, CancellationToken late)
    {
        // The query comes first, so a form field of the same name replaces it. A name given
        // several times becomes one text with commas: 1 and 2 give "1,2".
        var fields = request.Query.ToDictionary(field => field.Key, field => field.Value.ToString());
        var files = new Dictionary<string, byte[]>();
        var form = request.HasFormContentType ? await ReadFormAsync(request, late) : FormCollection.Empty;
        foreach (var field in form)
            fields[field.Key] = field.Value.ToString();
        foreach (var file in form.Files)
        {
            // Each file is held whole in memory; of two with the same name the later stays.
            var bytes = new byte[file.Length];
            await using var content = file.OpenReadStream();
            await content.ReadExactlyAsync(bytes, late);
            files[file.Name] = bytes;
        }

        return new CommandRequest(account, request.HttpContext.Connection.RemoteIpAddress, fields, files);
    }

    private static async Task<IFormCollection> ReadFormAsync(HttpRequest request, CancellationToken late)
    {
        try
        {
            // Running out of time isn't caught here, so it reaches AnswerAsync and is answered as
            // too slow.
            return await request.ReadFormAsync(late);
        }
        catch (Exception e) when (e is InvalidDataException or BadHttpRequestException or ConnectionResetException)
        {
            throw new CommandException("broken request"); // Too large, cut short by a bad network, or no form at all.
        }
    }

    private async Task<JsonObject> AnswerAsync(string name, HttpRequest request, (string Uid, string Auth)? key)
    {
        // Open commands run only without a key and all others only with one. A mismatch gets the
        // same reply as a name that doesn't exist.
        if (!_endpoints.TryGetValue(name, out var command) || (command.Access == Access.Open) != (key is null))
            return Reply.Error("unknown command");

        try
        {
            // The time covers waiting for a turn as well as the upload. The command itself doesn't
            // get the token, so it isn't cut off halfway.
            using var late = new CancellationTokenSource(options.UploadTime);
            if (key is not var (uid, auth))
                return await RunAsync(command, request, null, late.Token);

            var account = await accounts.OpenAsync(uid, auth, request.HttpContext.Connection.RemoteIpAddress)
                ?? throw new CommandException("access denied");
            if (command.HasLargeReply)
                await _largeReplies.AwaitTurnAsync(uid, request.HttpContext, late.Token);
            // A request that doesn't state its length counts as the largest the command allows.
            // For a command that takes 64 KB it is never large, whatever it states; exactly 512 KB
            // isn't large either.
            return Math.Min(request.ContentLength ?? int.MaxValue, command.LargestRequest) > LargeRequest
                ? await RunLargeAsync(command, request, account, late.Token)
                : await RunAsync(command, request, account, late.Token);
        }
        catch (Exception e) when (e is CommandException or OperationCanceledException)
        {
            // The message of a CommandException goes to the client as it is, so it must be fit to
            // be read there.
            var reason = e is CommandException ? e.Message : "too slow";
            options.Log($"{name}: refused, {reason}");
            return Reply.Error(reason);
        }
        catch (Exception e)
        {
            // Without its message, which may hold what the player sent.
            options.Log($"{name}: failed, {e.GetType().Name}\n{e.StackTrace}");
            return Reply.Error("internal error");
        }
    }

    /// <summary>Until its turn a request waits unread.</summary>
    private async Task<JsonObject> RunLargeAsync(IEndpoint command, HttpRequest request, Account account, CancellationToken late)
    {
        // Stands outside the try: a second upload is refused at once, and must not remove the
        // entry of the first.
        if (!_uploaders.TryAdd(account.Uid, true))
            throw new CommandException("busy");

        try
        {
            // The network's share comes before the common place, so requests that wait for their
            // own network don't hold one of the 8 places.
            using var share = await _networks.AcquireAsync(Callers.NetworkOf(request.HttpContext.Connection.RemoteIpAddress), cancellationToken: late);
            if (!share.IsAcquired)
                throw new CommandException("busy");
            // Outside the inner try, because a wait that is cancelled has taken no place and must
            // not release one.
            await _largeRequests.WaitAsync(late);
            try
            {
                // Only now, when reading begins. With an upload time of 64 seconds the client
                // would have to send at least 8,192 bytes a second, after 5 seconds of grace.
                request.HttpContext.Features.Get<IHttpMinRequestBodyDataRateFeature>()?.MinDataRate = _slowestUpload;
                return await RunAsync(command, request, account, late);
            }
            finally
            {
                _largeRequests.Release();
            }
        }
        finally
        {
            _uploaders.TryRemove(account.Uid, out _);
        }
    }
}
