namespace Murvel.Model.Support;

/// <summary>What decides, besides the player, whether an article is shown.</summary>
/// <param name="NoteTs">When the player opened the article; 0 for never.</param>
public readonly record struct NewsArticleParams(double TsNow, string BuildVersion, int BuildNumber, double NoteTs = 0);
