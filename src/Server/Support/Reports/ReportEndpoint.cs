using System.Text.Json;
using System.Text.Json.Nodes;
using Murvel.Server.Core;

namespace Murvel.Server.Support;

/// <summary>Takes a player's report of a fault.</summary>
public sealed class ReportEndpoint(ReportStore reports) : IEndpoint
{
    private const int LongestText = 10_000;

    /// <summary>Facts about the run, which the client limits to far less.</summary>
    private const int LongestFacts = 100_000;

    /// <summary>The fields of the report's text, with their largest lengths.</summary>
    private static readonly (string Name, int Longest)[] Texts =
    [
        ("summary", LongestText), ("description", LongestText), ("email", AccountStore.LongestName), ("name", AccountStore.LongestName),
        ("platform", AccountStore.LongestName), ("build", AccountStore.LongestName), ("facts", LongestFacts),
    ];

    /// <summary>What may come with it, and the names under which it is kept.</summary>
    private static readonly (string Field, string Name)[] Files =
        [("picture", "picture.png"), ("save", "save.sdat"), ("log", "log.txt"), ("last_log", "last_log.txt"), ("errors", "errors.txt")];

    private static readonly StoredJson Readable = new(new()
    {
        WriteIndented = true, Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    });

    /// <summary>A player whose session has ended may report just that.</summary>
    public Access Access => Access.Account;

    public int LargestRequest => 6 << 20;

    public Task<JsonObject> RunAsync(CommandRequest request)
    {
        var uid = request.Account.Uid;
        var text = Texts.ToDictionary(field => field.Name, field => request.Text(field.Name, field.Longest));
        if (text["summary"].Length == 0)
            throw new CommandException("no field summary");
        if (!reports.TryAdmit(uid, request.Caller))
            throw new CommandException("too many reports");

        text["uid"] = uid;
        var files = Files.Where(file => request.HasFile(file.Field)).Select(file => (file.Name, request.File(file.Field)));
        var id = reports.Add([("report.json", JsonSerializer.SerializeToUtf8Bytes(text, Readable.DictionaryStringString)), .. files]);
        return Task.FromResult(Reply.Ok(("id", id)));
    }
}
