using Murvel.Platform.Ui.Layout;

namespace Murvel.Platform.Ui.Elements;

public class RowElement : LinearElement<RowLayout>;
