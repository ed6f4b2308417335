/*
 * Arranges its children with a ColumnLayout, which LinearElement takes as its type argument.
 */
namespace Murvel.Platform.Ui;

public class ColumnElement : LinearElement<ColumnLayout>;
