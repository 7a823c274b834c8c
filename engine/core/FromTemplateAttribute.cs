namespace Brindlecourt.Engine;

/// <summary>
/// A field that a template fills and that copies inherit. It starts with a value, or with <c>null!</c> when the template must
/// bind it; a nullable one may stay empty.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FromTemplateAttribute : Attribute;
