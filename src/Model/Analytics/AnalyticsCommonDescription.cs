namespace Murvel.Model.Analytics;

/// <summary>The settings of analytics. There are none so far.</summary>
public sealed class AnalyticsCommonDescription;
