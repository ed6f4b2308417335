using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Meshes;

/// <summary>How a mesh follows bones: the weights of each vertex, the bones by name, and where each was when it was modelled.</summary>
/// <param name="BindPoses">For each bone, mesh space to bone space.</param>
public sealed record Skin(SkinWeights[] Weights, string[] BoneNames, Matrix[] BindPoses);
