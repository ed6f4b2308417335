namespace Murvel.Model.Tooltips.Kinds;

/// <summary>The rules of a ladder.</summary>
public sealed record LadderTooltipModel(LadderModel LadderModel) : ITooltipModel
{
    public string Type => "ladder";
}
