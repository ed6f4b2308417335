using Murvel.Model.Challenges;

namespace Murvel.Model.Interface;

/// <summary>The rules of a ladder.</summary>
public sealed record LadderTooltipModel(LadderModel LadderModel) : ITooltipModel
{
    public string Type => "ladder";
}
