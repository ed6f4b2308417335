using Murvel.Platform.Ui.Layout;

namespace Murvel.Platform.Ui.Elements;

public class ColumnElement : LinearElement<ColumnLayout>;
