using Murvel.Server.Core;

namespace Murvel.Server.Support;

/// <summary>
/// Which account of a messenger belongs to which progress. A caller may name any messenger account, so what counts is the request
/// that its owner has shown to the bot a few minutes ago.
/// </summary>
public sealed class SocialLinks(Database database, AccountStore accounts, GameServerOptions options)
{
    public const string Messenger = "telegram";

    /// <summary>Seconds from the bot's word on, in which the player chooses between two progresses.</summary>
    private const double ProofTime = 15 * 60;

    private double Now => options.Time.GetUtcNow().ToUnixTimeMilliseconds() / 1000.0;

    /// <summary>The bot tells who has shown it a request. Its first word counts.</summary>
    public Task ConfirmAsync(string guid, string socialUid) => database.RunAsync(sql =>
    {
        sql.Execute($"DELETE FROM messenger_requests WHERE confirmed_ts < {Now - ProofTime}");
        sql.Execute($"INSERT OR IGNORE INTO messenger_requests (guid, social_uid, confirmed_ts) VALUES ({guid}, {socialUid}, {Now})");
    });

    /// <returns>The messenger account that has shown the request; none if none has, or another player was here first.</returns>
    public Task<string?> ClaimAsync(string uid, string guid) => database.RunAsync(sql =>
    {
        sql.Execute($"UPDATE messenger_requests SET uid = {uid} WHERE guid = {guid} AND uid IS NULL");
        return sql.Value<string>(
            $"SELECT social_uid FROM messenger_requests WHERE guid = {guid} AND uid = {uid} AND confirmed_ts > {Now - ProofTime}");
    });

    /// <summary>The progress that the messenger account is linked to, with a key to it; none if there is none.</summary>
    public Task<(string Uid, string Auth)?> FindAsync(Account caller, string social, string socialUid) => database.RunAsync(sql =>
    {
        Prove(sql, caller, social, socialUid);
        return sql.Value<string>($"""
            SELECT uid FROM social_links JOIN accounts USING (uid)
            WHERE social = {social} AND social_uid = {socialUid} AND is_removed = 0
            """) switch
        {
            null => default((string, string)?),
            var uid when uid == caller.Uid => (uid, caller.Auth),
            var uid => (uid, accounts.GiveKey(sql, uid)),
        };
    });

    /// <summary>A progress has one account of a messenger, and the other way round.</summary>
    public Task BindAsync(Account caller, string social, string socialUid) => database.RunAsync(sql =>
    {
        Prove(sql, caller, social, socialUid);
        sql.Execute($"DELETE FROM social_links WHERE social = {social} AND uid = {caller.Uid}");
        sql.Execute($"INSERT OR REPLACE INTO social_links VALUES ({social}, {socialUid}, {caller.Uid})");
    });

    /// <summary>Whoever plays the progress may cut its tie.</summary>
    public Task UnbindAsync(Account caller, string social) =>
        database.RunAsync(sql => { sql.Execute($"DELETE FROM social_links WHERE social = {social} AND uid = {caller.Uid}"); });

    private void Prove(Sql sql, Account caller, string social, string socialUid)
    {
        var proofs = social != Messenger ? 0 : sql.Value<int>($"""
            SELECT count(*) FROM messenger_requests
            WHERE uid = {caller.Uid} AND social_uid = {socialUid} AND confirmed_ts > {Now - ProofTime}
            """);
        if (proofs == 0)
            throw new CommandException("not confirmed");
    }
}
