using System.Text.Json.Serialization;
using Murvel.Shared.Data;

namespace Murvel.Server.Core;

/// <summary>The records that travel between game and server, described at compile time.</summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(IEnumerable<RewardedLadderData>))]
[JsonSerializable(typeof(IEnumerable<LadderData>))]
[JsonSerializable(typeof(LadderSpiritCaveChallengeStateData))]
[JsonSerializable(typeof(LadderTopClansData))]
[JsonSerializable(typeof(LadderSpiritCaveConfigData))]
[JsonSerializable(typeof(LadderCanyonConfigData))]
[JsonSerializable(typeof(GiftsListData))]
[JsonSerializable(typeof(List<GiftsListData>))]
[JsonSerializable(typeof(IEnumerable<ServerTraderData>))]
internal sealed partial class RecordTypes : JsonSerializerContext;
