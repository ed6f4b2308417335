using System.Numerics;
using Murvel.Platform.Input;

namespace Murvel.Client.Places;

/// <summary>What a finger or the mouse did, in pixels of the screen.</summary>
/// <param name="FingerId"><see cref="Touch.MouseId"/> for the mouse.</param>
/// <param name="StartPosition">Where it came down.</param>
/// <param name="Position">Where it is.</param>
/// <param name="SwipeVector">Its way since the last frame.</param>
public readonly record struct TouchGesture(int FingerId, Vector2 StartPosition, Vector2 Position, Vector2 SwipeVector);
