using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <summary>Fetches and claims what the server has granted outside the game, and can wait for a reward that is on its way.</summary>
public sealed class CompensationRequester(ServerLine line, TransactionManager transactions)
{
    public const string AdRewardContext = "ad_reward";
    public const string OfferwallRewardContext = "offerwall";

    private static readonly RetryRule Retry = new(Tries: 7, Delay: 2);

    /// <summary>One at a time: a newer one takes the place of an earlier.</summary>
    private Inquiry? _current;

    /// <summary>With whether anything was claimed.</summary>
    public event Action<bool>? OnSuccess;

    public event Action? OnFailure;

    /// <summary>The fields that ask for all gifts of the player.</summary>
    public static Dictionary<string, string?> GetOwnGifts(ServerLine line) =>
        new() { ["batch_by_uid"] = "true", ["app_version"] = line.Manager.Settings.BuildVersion };

    /// <param name="waitForRewardsContext">Asks until a reward of this origin is there.</param>
    public void RequestResult(Dictionary<string, string?> fields, string? waitForRewardsContext, Action? onSuccess, Action? onFail)
    {
        var inquiry = _current = new Inquiry(fields, waitForRewardsContext, onSuccess, onFail);
        line.Later(0, () => Ask(inquiry, tries: 1));
    }

    private static bool IsAwaited(GiftsBatch batch, string? context) => context is null || batch.Batch.Exists(gifts =>
        (context == OfferwallRewardContext && gifts.OfferwallReward) || (context == AdRewardContext && gifts.AdReward));

    private void Ask(Inquiry inquiry, int tries)
    {
        if (inquiry == _current)
            line.Post(line.Urls.UrlServer, CommandType.get_compensation, inquiry.Fields, Receive, log: true);

        void Receive(bool arrived, RawNode reply)
        {
            if (inquiry != _current)
                return;
            if (arrived && reply.IsAccepted() && transactions.ReadNewCompensations(reply) is var batch && IsAwaited(batch, inquiry.Context))
                Claim(inquiry, batch);
            else if (tries < Retry.Tries)
                line.Later(Retry.Delay, () => Ask(inquiry, tries + 1));
            else
                Fail(inquiry);
        }
    }

    private void Claim(Inquiry inquiry, GiftsBatch batch)
    {
        if (batch.Batch.Count == 0)
        {
            Succeed(inquiry, hasRewards: false);
            return;
        }

        var fields = new Dictionary<string, string?>(inquiry.Fields)
        {
            ["request_revision"] = line.Revision,
            ["compensation_ids"] = string.Join(',', batch.Batch.Select(gifts => gifts.CompensationId)),
        };
        line.Insist(line.Urls.UrlServer, CommandType.use_compensation, fields, Retry, reply =>
        {
            if (reply is null)
            {
                Fail(inquiry);
                return;
            }

            // Also after a newer request: the server has counted it.
            transactions.ApplyCompensations(reply.Text("request_revision"), batch);
            Succeed(inquiry, hasRewards: true);
        }, log: true);
    }

    private void Succeed(Inquiry inquiry, bool hasRewards)
    {
        if (inquiry != _current)
            return;
        inquiry.OnSuccess?.Invoke();
        OnSuccess?.Invoke(hasRewards);
    }

    private void Fail(Inquiry inquiry)
    {
        if (inquiry != _current)
            return;
        inquiry.OnFail?.Invoke();
        OnFailure?.Invoke();
    }

    private sealed record Inquiry(Dictionary<string, string?> Fields, string? Context, Action? OnSuccess, Action? OnFail);
}
