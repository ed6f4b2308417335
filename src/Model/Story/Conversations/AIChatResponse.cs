namespace Murvel.Model.Story;

/// <summary>The server's reply to a question.</summary>
public sealed record AIChatResponse(AIChatResponseStatus Status, string AvatarId, string Answer, AIChatLimits? Limits)
{
    public override string ToString() => $"Status: {Status}, AvatarId: {AvatarId}, Answer: {Answer}, Limits: {Limits}";
}

/// <summary>Whether the server answered, and why not.</summary>
public enum AIChatResponseStatus
{
    Ok = 0,
    ApiError = 1,
    DailyLimit = 2,
    TotalLimit = 3,
}
