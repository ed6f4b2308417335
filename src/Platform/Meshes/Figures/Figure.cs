using System.Numerics;
using Murvel.Platform.Animation;

namespace Murvel.Platform.Meshes;

/// <summary>One stage of a <see cref="FigureSheet"/> at its size: a skinned mesh and the rig that was made along with it.</summary>
/// <param name="Head">The middle of the head at rest, in metres.</param>
/// <param name="ShinyHue">Degrees by which the hues of its rare variant differ.</param>
public sealed record Figure(Mesh Mesh, Rig Rig, Vector3 Head, float HeadRadius, float ShinyHue);
