using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Network;

namespace Murvel.Server.Challenges;

/// <summary>Tells the arena's programme and scores.</summary>
public sealed class CanyonChallengeGetConfigCommand(EconomyStore economy, ProfileStore profiles)
    : CanyonChallengeCommand(economy, profiles, CommandType.canyon_challenge_get_config);
