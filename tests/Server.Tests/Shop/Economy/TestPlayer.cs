/*
 * Speaks the game's HTTP protocol for one player of a TestEconomy. Each command becomes a
 * multipart form that Form fills with the session token and the fields, and PostAsync sends it and
 * parses the JSON reply. SendAsync is the general way in; the other public methods build on the
 * same two steps for spending, reading gold and saving. TestEconomy.JoinAsync sets the Token, so a
 * player should come from there.
 */
using System.Globalization;
using System.Text;
using System.Text.Json.Nodes;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Tests.Shop;

/// <summary>A signed-in player who sends commands by hand.</summary>
public sealed class TestPlayer(TestEconomy test)
{
    public string Uid { get; } = Guid.NewGuid().ToString("N");

    public string Token { get; set; } = string.Empty;

    public Task<JsonObject> SendAsync(string command, params (string Name, object Value)[] fields) => PostAsync(command, Form(fields));

    /// <summary>The reply's result or error.</summary>
    public async Task<string?> SpendAsync(string entityType, string transactionId, string parameters = "")
    {
        var reply = await SendAsync("spend_money", ("entity_type", entityType), ("transaction_id", transactionId), ("params", parameters));
        return (string?)(reply["result"] ?? reply["error"]);
    }

    /// <summary>Fails unless it is the sum of the ledger.</summary>
    public async Task<int> GetGoldAsync()
    {
        var gold = (int)(await SendAsync("get_wallets_state"))["wallets"]!["gold"]!;
        Assert.Equal(gold,
            await test.Server.Economy.RunAsync(Uid, account => account.Sql.Value<int>($"SELECT sum(gold) FROM ledger WHERE uid = {Uid}")));
        return gold;
    }

    /// <param name="player">The player's record as JSON.</param>
    public Task<JsonObject> SaveAsync(string player, long revision = 1)
    {
        // The record is pasted in as it is, so the caller must pass valid JSON.
        var (text, buffer) = (Encoding.UTF8.GetBytes($$"""{"player":{{player}}}"""), Array.Empty<byte>());
        var length = CryptoApi.CompressToBuffer(text, text.Length, ref buffer);
        // Only the first length bytes of the buffer are the archive; the length and checksum in
        // the form describe these compressed bytes, not the text.
        var archive = buffer[..length];
        var form = Form(
        [
            ("progress_id", Uid), ("revision", revision), ("ts", 1), ("data_version", 83), ("build_number", 1), ("save_index", 0),
            ("save_flags", 0), ("length", archive.Length), ("checksum", BinaryHash.Hash(archive)),
        ]);
        form.Add(new ByteArrayContent(archive), "data", "data.dat");
        return PostAsync("save", form);
    }

    /// <summary>
    /// Values are written in the invariant culture, so that a timestamp has a decimal point on any
    /// machine.
    /// </summary>
    private MultipartFormDataContent Form((string Name, object Value)[] fields)
    {
        var form =
            new MultipartFormDataContent { { new StringContent(Token), "sessionToken" }, { new StringContent("1"), "request_revision" } };
        foreach (var (name, value) in fields)
            form.Add(new StringContent(Convert.ToString(value, CultureInfo.InvariantCulture)!), name);
        return form;
    }

    /// <summary>
    /// The HTTP status is not looked at: tests judge by the result or error in the body, which must
    /// be a JSON object.
    /// </summary>
    private async Task<JsonObject> PostAsync(string command, HttpContent form)
    {
        using var response = await test.Http.PostAsync($"main/{Uid}/key/{command}", form);
        return JsonNode.Parse(await response.Content.ReadAsStringAsync())!.AsObject();
    }
}
