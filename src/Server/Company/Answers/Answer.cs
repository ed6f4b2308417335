namespace Murvel.Server.Company;

/// <param name="IsSure">Else it may be beside the point, and costs the player no question.</param>
public sealed record Answer(string Text, bool IsSure = true);
