using Murvel.Shared.Csv;
using Murvel.Shared.Replay.Views;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Replay;

/// <summary>The formats of replay files: what their header holds and how they number the kinds of record. All fixed for good.</summary>
public static class ReplayMeta
{
    public const string LatestFormat = "TOLVOREP1";

    public static readonly CsvDescriptor Formats = new(["TOLVOREP1,key,size,crc,records,build_number,version"]);

    public static readonly IReadOnlyDictionary<string, IReadOnlyDictionary<Type, short>> ReplayViewFormats =
        new Dictionary<string, IReadOnlyDictionary<Type, short>>
        {
            ["TOLVOREP1"] = new Dictionary<Type, short>
            {
                [typeof(StartReplayView)] = 1,
                [typeof(TimeReplayView)] = 2,
                [typeof(AssaultReplayView)] = 3,
                [typeof(CharacterReplayView)] = 4,
                [typeof(CharacterPositionReplayView)] = 5,
                [typeof(CharacterAttackReplayView)] = 6,
                [typeof(CharacterHitReplayView)] = 7,
                [typeof(CharacterDeadReplayView)] = 8,
                [typeof(CharacterHealReplayView)] = 9,
                [typeof(BuildingReplayView)] = 10,
                [typeof(DragBoxReplayView)] = 11,
                [typeof(DragBoxResetPositionReplayView)] = 12,
                [typeof(DragBoxUpReplayView)] = 13,
                [typeof(DragBoxDownReplayView)] = 14,
                [typeof(AssaultStealDragBoxReplayView)] = 15,
                [typeof(CounterAttackStartReplayView)] = 16,
                [typeof(CharacterPetReplayView)] = 17,
                [typeof(CharacterEquipReplayView)] = 18,
                [typeof(CharacterMountReplayView)] = 19,
            },
        };

    /// <summary>Masks a file, or unmasks it. The constants are the caller's, the same for recording and viewing.</summary>
    internal static void Scramble(byte[] bytes, int addend, string key, int modulus) =>
        CryptoApi.XorBytesInPlace(unchecked(addend + CryptoApi.StringSumBase(key, modulus)), bytes);
}
