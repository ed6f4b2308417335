/*
 * Each step receives an AsyncValue and either finishes it, resets it for another run, or leaves it
 * open to hold up the start. AskServers asks all servers, AskFallback keeps that result or asks
 * for the static document, and Choose takes what came of it or shows a connection message that can
 * start the fetch over. The checks for a forced update, maintenance and an optional update then
 * read the chosen configuration. AskServers and AskFallback share one counter of tries.
 */
using System.Globalization;
using Murvel.Client.Interface;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>
/// The steps that find out where the servers are and whether this build may play. All configuration servers are asked together;
/// a static document stands in for them.
/// </summary>
internal sealed class ConfigurationSteps(GameManager game, StartUpGraph graph)
{
    private const int MaxRequests = 7;

    /// <summary>Seconds until the configuration is fetched again while the servers are being worked on.</summary>
    private const float MaintenancePeriod = 3;

    /// <summary>
    /// Counts rounds, not single requests: asking all the servers together adds 1.
    /// </summary>
    private int _requestsCounter;

    private SystemMessageDialog Message => game.SystemMessageDialog;

    public void StartRequests(AsyncValue step)
    {
        game.LogInfo("CurrentLanguage: " + Translator.CurrentLanguage.Name);
        game.LogStep(step);
        step.Finish();
    }

    public void AskServers(AsyncValue<ServerConfig> step)
    {
        game.LogStep(step);
        _requestsCounter++;
        var urls = game.Settings.Servers.ServerConfigUrls;
        // Made anew for each round. A round is lost only when all addresses have failed, so the
        // retry waits for the slowest one, but a success doesn't.
        var failed = new HashSet<string>();
        foreach (var url in urls)
        {
            Ask(step, string.Format(CultureInfo.InvariantCulture, url, game.Settings.BuildVersion), config =>
            {
                if (config is not null)
                {
                    // Gives the next fetch its full number of tries; otherwise the repeated
                    // fetches during maintenance would use them up.
                    _requestsCounter = 0;
                    step.Finish(config);
                    return;
                }

                failed.Add(url);
                if (failed.Count == urls.Count)
                    TryAgain(step);
            });
        }
    }

    public void AskFallback(AsyncValue<ServerConfig> step)
    {
        game.LogStep(step);
        // Null here means that AskServers gave up after its last try.
        if (graph.GetServerConfigFromServer.Value is { } config)
        {
            step.Finish(config);
            return;
        }

        _requestsCounter++;
        Ask(step, game.Settings.Servers.ServerConfigS3Url, fallback =>
        {
            if (fallback is null)
                TryAgain(step);
            else
                step.Finish(fallback);
        });
    }

    /// <summary>
    /// Without a configuration the step stays open behind the message, until FetchAgain resets it
    /// with the two steps it depends on. It finishes only with a configuration, which is why the
    /// checks can read the value without a null test.
    /// </summary>
    public void Choose(AsyncValue<ServerConfig> step)
    {
        if (graph.TryOverrideServerConfig.Value is { } config)
            step.Finish(config);
        else
            game.SystemMessage.ShowConnectionNotFound(FetchAgain);
    }

    /// <summary>
    /// If an update is required the step is never finished here, which holds the start at the
    /// dialog.
    /// </summary>
    public void CheckForceUpdate(AsyncValue step)
    {
        if (graph.GetServerConfig.Value!.IsForceUpdateRequired)
            Message.ShowUpdateGame();
        else
            step.Finish();
    }

    public void CheckMaintenance(AsyncValue step)
    {
        if (!graph.GetServerConfig.Value!.IsServerOnMaintenance)
        {
            // Takes down the maintenance message left by an earlier round, but not one that is
            // shown because of a crash.
            if (game.IsSystemMessageShown && !game.IsAppCrashed)
                game.SystemMessage.Hide();
            step.Finish();
            return;
        }

        // The check repeats every 3 seconds, and the message may still be up from the last round.
        if (!game.IsSystemMessageShown)
            Message.ShowMaintenance();
        game.DeferredCall(MaintenancePeriod, () =>
        {
            FetchAgain();
            // The new configuration may demand an update that the old one didn't, so that check
            // has to run again too.
            graph.ForceUpdateRequiredCheck.Reset();
            step.Reset();
        });
    }

    public void CheckUpdate(AsyncValue step)
    {
        // This update is optional: the dialog is given step.Finish, so that the start can go on
        // from there.
        if (graph.GetServerConfig.Value!.IsUpdateAvailable)
            Message.ShowUpdateGameIsAvailable(step.Finish);
        else
            step.Finish();
    }

    public void Take(AsyncValue<ServerConfig> step)
    {
        var config = graph.GetServerConfig.Value!;
        step.Finish(config);
        game.PerformanceTracker.SetTrackingEnabled(config.IsPerformanceTrackerEnabled(game.Settings.BuildNumber));
    }

    /// <summary>
    /// All three are reset together, because a later one alone would only read the old result of
    /// the one before it.
    /// </summary>
    private void FetchAgain()
    {
        graph.GetServerConfigFromServer.Reset();
        graph.TryOverrideServerConfig.Reset();
        graph.GetServerConfig.Reset();
    }

    /// <summary>
    /// Counting from 0, the first six failed rounds reset the step; the seventh finishes it with
    /// null and clears the counter, so the step that follows has its own seven.
    /// </summary>
    private void TryAgain(AsyncValue<ServerConfig> step)
    {
        if (_requestsCounter < MaxRequests)
        {
            step.Reset();
            return;
        }

        _requestsCounter = 0;
        step.Finish(null);
    }

    /// <summary>Gives a configuration that can be used, or that demands an update; else none.</summary>
    private void Ask(AsyncValue<ServerConfig> step, string url, Action<ServerConfig?> onConfig)
    {
        game.LogInfo(url);
        game.RequestManager.RequestGetToJsonServer(url, string.Empty, OnReply, log: false);

        void OnReply(bool success, RawNode reply)
        {
            // The first usable reply wins. Later ones must not finish the step again or count as
            // failures.
            if (step.IsDone)
                return;

            var config = success ? Read(reply) : null;
            if (config is null)
                game.LogInfo("Config json load error: " + reply.Text("error", "parsing failed"));
            onConfig(config);
        }
    }

    private ServerConfig? Read(RawNode reply)
    {
        try
        {
            var config = new ServerConfig(game.Settings.ConfigurationPlatform, reply, game.Settings.BuildNumber);
            // One that demands an update passes even if it is otherwise invalid, so that
            // CheckForceUpdate can tell the player instead of the servers being asked again.
            return config.IsValid || config.IsForceUpdateRequired ? config : null;
        }
        catch (Exception e)
        {
            // A reply that can't be read counts as a failed request, so the retries go on instead
            // of the start breaking off.
            game.Stage.Log.Warning("Config json: " + e.Message);
            return null;
        }
    }
}
