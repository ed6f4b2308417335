/*
 * Answers ladder commands from three JSON documents instead of a server. Send draws the delay and
 * the failure at once, then replies later through the line. Canyon and spirit cave commands get a
 * response straight from their document, while the others go through Answer, which builds the
 * reply from the ladder document. A ladder once used is remembered and left out of later lists, so
 * polls after UseLadder don't bring it back.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Challenges;

/// <summary>Ladders without a server, for work on their windows: answers come from documents, late and not always.</summary>
/// <param name="loadJson">Gives the document of a file name.</param>
public sealed class MockLadderManager(ServerLine line, World world, LadderPlayerData data, Func<string, RawNode> loadJson)
    : AbstractLadderManager(line, world, data)
{
    /// <summary>
    /// Field initializers run before the base constructor, so the documents are loaded by the time
    /// that one runs.
    /// </summary>
    private readonly RawNode _ladders = loadJson("ladders.json");
    private readonly RawNode _canyon = loadJson("canyon_ladder.json");
    private readonly RawNode _spiritCave = loadJson("spirit_cave_ladder.json");
    private readonly HashSet<string> _usedLadders = [];

    public bool ForceShowDefaultPromotion => Settings.GetBool("show_promotion_on_complete");

    public bool ForceShowSpiritCavePromotion => Settings.GetBool("show_spirit_cave_promotion_on_complete");

    private RawNode Settings => _ladders.TryGetNode("manager");

    /// <summary>There is no wallet to pay into, and nobody is told.</summary>
    public override void UseLadder(string ladderId, Action? onSuccess, Action? onError) => Send(
        CommandType.use_ladder_reward, new() { ["ladderId"] = ladderId }, reply =>
    {
        if (reply is null)
        {
            onError?.Invoke();
            return;
        }

        // Removed before the callback, so that the caller already finds the list without it.
        RemoveLadder(ladderId);
        onSuccess?.Invoke();
    });

    public override void Send(CommandType command, Dictionary<string, string?> fields, Action<RawNode?> onReply)
    {
        // The two groups take their failure rate and delay from different places: challenge
        // commands from the development settings, the others from the "manager" node. The product
        // of three random factors makes most waits short: on average an eighth of the maximum, so
        // 1 for a maximum of 8.
        var (random, development) = (World.Random, Line.Manager.Settings.Development);
        var challenge = AnswerChallenge(command);
        var (errorProbability, delay) = challenge is null
            ? (Settings.GetDouble("error_probability"),
                random.NextSingle() * random.NextSingle() * random.NextSingle() * Settings.GetFloat("max_response_time"))
            : (development.TestProtocolErrorProbability, development.TestProtocolResponseDelay);
        var fails = random.NextDouble() <= errorProbability;
        Line.Later(delay, () =>
        {
            if (fails && challenge is null)
                Line.Log.Info($"{NameOf(command)} error occured");
            // A null reply stands for failure, also when the challenge document itself isn't ok.
            // Answer runs only here, after the delay and on success, so a failed use leaves the
            // ladder in the lists.
            onReply(fails || challenge?.IsOk() == false ? null : challenge ?? Answer(command, fields));
        });
    }

    private RawNode? AnswerChallenge(CommandType command) => command switch
    {
        CommandType.canyon_challenge_get_config => _canyon.TryGetNode("get_config_response"),
        CommandType.canyon_challenge_start => _canyon.TryGetNode("start_challenge_response"),
        CommandType.canyon_challenge_end => _canyon.TryGetNode("complete_challenge_response"),
        CommandType.spirit_cave_challenge_start => _spiritCave.TryGetNode("start_challenge_response"),
        CommandType.spirit_cave_challenge_end => _spiritCave.TryGetNode("complete_challenge_response"),
        _ => null,
    };

    private static string NameOf(CommandType command) => command switch
    {
        CommandType.get_ladders => nameof(GetLadders),
        CommandType.get_ladders_rewards => nameof(GetCompletedLaddersRewards),
        CommandType.use_ladder_reward => nameof(UseLadder),
        _ => nameof(GetTopClans),
    };

    /// <summary>
    /// The use of a reward has no case of its own and gets the clans' data, which does no harm
    /// because UseLadder only checks the reply for null.
    /// </summary>
    private RawNode Answer(CommandType command, Dictionary<string, string?> fields)
    {
        if (fields.GetValueOrDefault("ladderId") is { } used)
            _usedLadders.Add(used);

        return new RawNode
        {
            ["data"] = command switch
            {
                CommandType.get_ladders => ListUnused("active", ladder => ladder),
                CommandType.get_ladders_rewards => ListUnused("completed", rewarded => rewarded.TryGetNode("ladder")),
                _ => _ladders.TryGetPath("top_clans", "data"),
            },
        };
    }

    /// <summary>
    /// The ladder is picked by a function because an active entry is the ladder itself, while a
    /// completed one holds it under "ladder".
    /// </summary>
    private RawList ListUnused(string key, Func<RawNode, RawNode> getLadder) =>
        [.. _ladders.Nodes(key).Where(entry => !_usedLadders.Contains(getLadder(entry).Text("ladder_id")))];
}
