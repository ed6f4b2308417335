/*
 * Binds the generic load, save and set tasks to concrete types, with no code of their own. Loading
 * copies the state's entry to the variable, saving copies the variable to the entry, and setting
 * writes a separate value to both. The second type argument decides which of the state's tables is
 * used, so it must be one of these four.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

// Each of the three operations, for each kind of value that a state holds.
public sealed class BrkLoadBoolVariable : LoadVariableTask<SharedBool, bool>;

public sealed class BrkLoadIntVariable : LoadVariableTask<SharedInt, int>;

public sealed class BrkLoadDoubleVariable : LoadVariableTask<SharedDouble, double>;

public sealed class BrkLoadStringVariable : LoadVariableTask<SharedString, string>;

public sealed class BrkSaveBoolVariable : SaveVariableTask<SharedBool, bool>;

public sealed class BrkSaveIntVariable : SaveVariableTask<SharedInt, int>;

public sealed class BrkSaveDoubleVariable : SaveVariableTask<SharedDouble, double>;

public sealed class BrkSaveStringVariable : SaveVariableTask<SharedString, string>;

public sealed class BrkSetBoolVariable : SetVariableTask<SharedBool, bool>;

public sealed class BrkSetIntVariable : SetVariableTask<SharedInt, int>;

public sealed class BrkSetDoubleVariable : SetVariableTask<SharedDouble, double>;

public sealed class BrkSetStringVariable : SetVariableTask<SharedString, string>;
