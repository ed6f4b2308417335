using System.Numerics;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Textures;

/// <summary>One stroke of an icon. Without a colour it takes away what was there.</summary>
internal readonly record struct IconShape(Color? Color, Vector2[][] Outlines);
