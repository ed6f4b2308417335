/*
 * Sends each ladder command to the address of its group: canyon, spirit cave or, for everything
 * else, the ladders.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Challenges;

/// <summary>The ladders of the game server.</summary>
public sealed class ServerLadderManager(ServerLine line, World world, LadderPlayerData data) : AbstractLadderManager(line, world, data)
{
    public override void Send(CommandType command, Dictionary<string, string?> fields, Action<RawNode?> onReply)
    {
        var url = command switch
        {
            CommandType.canyon_challenge_get_config or CommandType.canyon_challenge_start or CommandType.canyon_challenge_end =>
                Line.Urls.CanyonUrl,
            CommandType.spirit_cave_challenge_start or CommandType.spirit_cave_challenge_end => Line.Urls.SpiritCaveUrl,
            _ => Line.Urls.LadderUrl,
        };
        // Longer pauses between attempts are up to the callers: LadderPollingManager plans them
        // for polls, SpiritCaveLadderFinishBackgroundManager for finished cave runs.
        Line.Insist(url, command, fields, new RetryRule(Tries: 1, Delay: 0), onReply);
    }
}
