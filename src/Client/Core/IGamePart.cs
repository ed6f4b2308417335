namespace Murvel.Client.Core;

/// <summary>A part of a running game. When the progress is replaced it ends, and the next game begins with its own.</summary>
public interface IGamePart : IPart<GameManager>;
