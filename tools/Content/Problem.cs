namespace Content;

/// <summary>What is wrong in a file, written so that the build and editors lead to the place.</summary>
internal sealed record Problem(string File, int Line, int Column, string Message)
{
    public override string ToString() => $"{File}({Line},{Column}): error CONTENT: {Message}";
}

/// <summary>Content that cannot be built, with all that was found wrong.</summary>
internal sealed class BrokenContentException(IReadOnlyCollection<Problem> problems)
    : Exception(string.Join(Environment.NewLine, problems))
{
    public IReadOnlyCollection<Problem> Problems => problems;
}
