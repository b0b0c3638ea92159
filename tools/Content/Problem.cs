using System.Xml;

namespace Content;

/// <summary>An error in a file, in the format that the build and editors link to its position.</summary>
internal sealed record Problem(string File, int Line, int Column, string Message)
{
    public override string ToString() => $"{File}({Line},{Column}): error CONTENT: {Message}";
}

/// <summary>Thrown for content that cannot be built, with all errors that were found.</summary>
internal sealed class BrokenContentException(IReadOnlyCollection<Problem> problems)
    : Exception(string.Join(Environment.NewLine, problems))
{
    public BrokenContentException(string file, XmlException error)
        : this([new(file, error.LineNumber, error.LinePosition, error.Message)])
    {
    }

    public IReadOnlyCollection<Problem> Problems => problems;
}
