namespace Murvel.Model.Tooltips.Kinds;

/// <summary>What the weather does.</summary>
public sealed record WeatherTooltipModel(WeatherDescription Weather) : ITooltipModel
{
    public string Type => "weather";
}
