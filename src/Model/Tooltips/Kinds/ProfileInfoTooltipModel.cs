namespace Murvel.Model.Tooltips.Kinds;

/// <summary>A player's card; header and body are terms.</summary>
public sealed record ProfileInfoTooltipModel(string Header, string Body, string PlayerName, List<Achievement> Achievements) : ITooltipModel
{
    public string Type => "profile_info_tooltip";
}
