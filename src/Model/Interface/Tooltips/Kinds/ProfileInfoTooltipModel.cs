using Murvel.Model.Story;

namespace Murvel.Model.Interface;

/// <summary>A player's card; header and body are terms.</summary>
public sealed record ProfileInfoTooltipModel(string Header, string Body, string PlayerName, List<Achievement> Achievements) : ITooltipModel
{
    public string Type => "profile_info_tooltip";
}
