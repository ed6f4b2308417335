using Murvel.Server.Core;

namespace Murvel.Server.Support;

/// <summary>
/// Which account of a messenger or another provider belongs to which progress. A caller may name any account. What counts is the word of
/// its provider, and for a messenger the request that the account's owner has shown to the bot a few minutes ago.
/// </summary>
public sealed class SocialLinks(Database database, AccountStore accounts, GameServerOptions options)
{
    public const string Messenger = "telegram";

    /// <summary>Seconds from the bot's word on, in which the player chooses between two progresses.</summary>
    private const double ProofTime = 15 * 60;

    private const int LongestProof = 4096;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(8);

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

    /// <summary>The progress that the named account is linked to, with a key to it; none if there is none.</summary>
    public Task<(string Uid, string Auth)?> FindAsync(CommandRequest request) => RunAsync(request, (sql, caller, social, socialUid) =>
         sql.Value<string>($"""
            SELECT uid FROM social_links JOIN accounts USING (uid)
            WHERE social = {social} AND social_uid = {socialUid} AND is_removed = 0
            """) switch
        {
            null => default((string, string)?),
            var uid when uid == caller.Uid => (uid, caller.Auth),
            var uid => (uid, accounts.GiveKey(sql, uid, social)),
        });

    /// <summary>
    /// A progress has one account of each provider, and the other way round. The devices that came by the progress's former account are shut out.
    /// </summary>
    public Task BindAsync(CommandRequest request) => RunAsync(request, (sql, caller, social, socialUid) =>
    {
        if (sql.Execute($"DELETE FROM social_links WHERE social = {social} AND uid = {caller.Uid} AND social_uid != {socialUid}") > 0)
            accounts.TakeKeys(sql, caller, social);
        return sql.Execute($"INSERT OR REPLACE INTO social_links VALUES ({social}, {socialUid}, {caller.Uid})");
    });

    /// <summary>Whoever plays the progress may cut its tie. The other devices that came by it are shut out again.</summary>
    public Task UnbindAsync(Account caller, string social) => database.RunAsync(sql =>
    {
        sql.Execute($"DELETE FROM social_links WHERE social = {social} AND uid = {caller.Uid}");
        accounts.TakeKeys(sql, caller, social);
    });

    /// <exception cref="CommandException">The caller hasn't proved that the account is theirs.</exception>
    private async Task<T> RunAsync<T>(CommandRequest request, Func<Sql, Account, string, string, T> run)
    {
        var (caller, social, socialUid) = (request.Account, request.Id("social"), request.Id("social_uid"));
        var isVerified = await VerifyAsync(request, social, socialUid);
        return await database.RunAsync(sql => isVerified || (social == Messenger && IsShownToBot(sql, caller, socialUid))
            ? run(sql, caller, social, socialUid)
            : throw new CommandException("not confirmed"));
    }

    private async Task<bool> VerifyAsync(CommandRequest request, string social, string socialUid)
    {
        if (!options.SignIns.TryGetValue(social, out var provider))
            return false;

        var proof = new SignInProof(
            socialUid, request.Text("social_auth_key", LongestProof), request.Text("salt", LongestProof), request.Text("timestamp"),
            request.Text("public_key_url", LongestProof));
        using var late = new CancellationTokenSource(Patience);
        try
        {
            return await provider.VerifyAsync(proof, late.Token).WaitAsync(late.Token);
        }
        catch (Exception e) // Whatever goes wrong at the provider, nothing is proved.
        {
            options.Log($"sign-in {social}: {e.GetType().Name}"); // The message may hold the proof.
            throw new CommandException("the provider doesn't answer");
        }
    }

    private bool IsShownToBot(Sql sql, Account caller, string socialUid) => sql.Value<int>($"""
        SELECT count(*) FROM messenger_requests
        WHERE uid = {caller.Uid} AND social_uid = {socialUid} AND confirmed_ts > {Now - ProofTime}
        """) > 0;
}
