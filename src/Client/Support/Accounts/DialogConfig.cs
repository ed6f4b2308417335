namespace Murvel.Client.Support;

/// <summary>The texts of a question that the platform asks in a window of its own; an empty label leaves the button out.</summary>
public sealed record DialogConfig(string State, string Title, string Message, string PositiveButtonLabel, string NegativeButtonLabel);
