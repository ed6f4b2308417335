namespace Murvel.Server.Shop;

/// <summary>
/// Goods that only the client can put into the player's save. They are offered until an uploaded save holds their id as a receipt:
/// a client that crashes after taking them gets them again, and one that has the receipt passes them over.
/// </summary>
public sealed class Deliveries(PlayerAccount player)
{
    private const int New = 0;
    private const int Taken = 1;
    private const int Closed = 2;

    /// <summary>A client has taken some that no save has shown yet.</summary>
    public bool HasTaken => player.Sql.Value<bool>($"SELECT 1 FROM deliveries WHERE uid = {player.Uid} AND state = {Taken} LIMIT 1");

    public void Add(string kind, string id, string content) =>
        player.Sql.Execute($"INSERT OR IGNORE INTO deliveries VALUES ({player.Uid}, {id}, {kind}, {content}, {New})");

    /// <summary>From the oldest.</summary>
    public List<(string Id, string Content)> ListOpen(string kind) => player.Sql.Query(
        $"SELECT id, content FROM deliveries WHERE uid = {player.Uid} AND kind = {kind} AND state <> {Closed} ORDER BY rowid",
        row => (row.GetString(0), row.GetString(1)));

    public HashSet<string> ListClosed(string kind) =>
        [.. player.Sql.Query($"SELECT id FROM deliveries WHERE uid = {player.Uid} AND kind = {kind} AND state = {Closed}", row =>
            row.GetString(0))];

    public void Take(string id) =>
        player.Sql.Execute($"UPDATE deliveries SET state = {Taken} WHERE uid = {player.Uid} AND id = {id} AND state = {New}");

    public void Close(IReadOnlySet<string> receipts)
    {
        var taken = player.Sql.Query($"SELECT id FROM deliveries WHERE uid = {player.Uid} AND state = {Taken}", row => row.GetString(0));
        foreach (var id in taken.Where(receipts.Contains))
            player.Sql.Execute($"UPDATE deliveries SET state = {Closed} WHERE uid = {player.Uid} AND id = {id}");
    }
}
