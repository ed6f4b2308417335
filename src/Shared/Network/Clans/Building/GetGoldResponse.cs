/*
 * Answers GetGoldRequest with the gold received and the module's new fuel state.
 */
using MessagePack;

namespace Murvel.Shared.Network.Clans.Building;

[MessagePackObject]
public sealed class GetGoldResponse : ClanResponseBase
{
    [Key(1)] public FuelChangedData? FuelChangedData;
    [Key(2)] public int ReceivedGold;
}
