namespace Murvel.Model.Support;

/// <summary>The settings of analytics. There are none so far.</summary>
public sealed class AnalyticsCommonDescription;
