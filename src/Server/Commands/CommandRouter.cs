/*
 * Offers one entry for commands that need no account and one for those that do; both lead to
 * AnswerAsync. That finds the command, authenticates, reads fields and files into a
 * CommandRequest, runs the command and turns exceptions into error replies. A CommandException's
 * message reaches the client, so it must be fit to be shown; other exceptions give only a general
 * error.
 */
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Connections;
using Murvel.Server.Storage;

namespace Murvel.Server.Commands;

/// <summary>
/// Brings requests to their commands. Every reply is a JSON object with status 200: clients take other codes for a broken
/// connection and try again.
/// </summary>
public sealed class CommandRouter(IReadOnlyDictionary<string, ICommand> commands, AccountStore accounts, Action<string> log)
{
    public Task<JsonObject> RunOpenAsync(string command, HttpRequest request) =>
        AnswerAsync(command, request, () => null, open: true);

    public Task<JsonObject> RunAsync(string uid, string auth, string command, HttpRequest request) =>
        AnswerAsync(command, request, () => accounts.Open(uid, auth) ?? throw new CommandException("access denied"), open: false);

    private async Task<JsonObject> AnswerAsync(string name, HttpRequest request, Func<Account?> authenticate, bool open)
    {
        // A command answers only through the entry that matches its IsOpen, so one that needs an
        // account can't be run without authentication. A mismatch gets the same reply as an
        // unknown name.
        if (!commands.TryGetValue(name, out var command) || command.IsOpen != open)
            return Reply.Error("unknown command");

        try
        {
            // authenticate() is evaluated before ReadAsync starts, so wrong credentials are
            // refused before the form is read. It has to be called inside the try for its refusal
            // to become a reply.
            return await command.RunAsync(await ReadAsync(request, authenticate()));
        }
        catch (CommandException refusal)
        {
            log($"{name}: refused, {refusal.Message}");
            return Reply.Error(refusal.Message);
        }
        catch (Exception e)
        {
            // Without its message, which may hold what the player sent.
            log($"{name}: failed, {e.GetType().Name}\n{e.StackTrace}");
            return Reply.Error("internal error");
        }
    }

    private static async Task<CommandRequest> ReadAsync(HttpRequest request, Account? account)
    {
        var fields = request.Query.ToDictionary(field => field.Key, field => field.Value.ToString());
        var files = new Dictionary<string, byte[]>();
        if (!request.HasFormContentType)
            return new CommandRequest(account, fields, files);

        var form = await ReadFormAsync(request);
        // A form field replaces a query field of the same name.
        foreach (var field in form)
            fields[field.Key] = field.Value.ToString();
        foreach (var file in form.Files)
        {
            var bytes = new byte[file.Length];
            await using var content = file.OpenReadStream();
            await content.ReadExactlyAsync(bytes);
            files[file.Name] = bytes;
        }

        return new CommandRequest(account, fields, files);
    }

    /// <summary>
    /// Turns these failures into a refusal; otherwise AnswerAsync would log them with a stack trace
    /// and reply with an internal error.
    /// </summary>
    private static async Task<IFormCollection> ReadFormAsync(HttpRequest request)
    {
        try
        {
            return await request.ReadFormAsync();
        }
        catch (Exception e) when (e is InvalidDataException or BadHttpRequestException or ConnectionResetException)
        {
            throw new CommandException("broken request"); // Too large, cut short by a bad network, or no form at all.
        }
    }
}
