using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Behaviors;

public sealed class SharedBool : SharedVariable<bool>;

public sealed class SharedInt : SharedVariable<int>;

public sealed class SharedFloat : SharedVariable<float>;

public sealed class SharedString : SharedVariable<string>;

public sealed class SharedVector3 : SharedVariable<Vector3>;

public sealed class SharedSceneObject : SharedVariable<SceneObject>;
