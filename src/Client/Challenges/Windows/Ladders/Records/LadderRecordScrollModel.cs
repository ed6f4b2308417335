using Murvel.Model.Challenges;

namespace Murvel.Client.Challenges;

/// <summary>A line of a ranking: a player, or the border of a zone.</summary>
public sealed class LadderRecordScrollModel(LadderRecordScrollModel.ViewType type, LadderRecord? recordModel, bool isPlayer)
{
    public enum ViewType
    {
        Record = 0,
        PromotionUp = 1,
        PromotionDown = 2,
    }

    public ViewType Type => type;
    public LadderRecord? RecordModel => recordModel;
    public bool IsPlayer => isPlayer;

    /// <summary>The change of place has been played.</summary>
    public bool IsNotified { get; set; }

    /// <summary>A ladder's records, with a border below those who move up and one above those who move down.</summary>
    public static List<LadderRecordScrollModel> ListOf(LadderModel ladder)
    {
        var lines = ladder.Records.ConvertAll(
            record => new LadderRecordScrollModel(ViewType.Record, record, record.Uid == ladder.PlayerRecord.Uid));
        if (lines.FindLastIndex(line => Heads(line, LadderPromotionType.Up)) is >= 0 and var lastUp)
            lines.Insert(lastUp + 1, new(ViewType.PromotionUp, null, false));
        if (lines.FindIndex(line => Heads(line, LadderPromotionType.Down)) is >= 0 and var firstDown)
            lines.Insert(firstDown, new(ViewType.PromotionDown, null, false));
        return lines;

        bool Heads(LadderRecordScrollModel line, LadderPromotionType way) =>
            line.RecordModel is { } record && ladder.GetPromotionType(record.Position, record.Score) == way;
    }
}
