/*
 * Parses the C# sources below src and follows mentions of names from the start of the program to
 * find out which types run. It indexes top-level types by name and extension members by the types
 * that declare them. A queue then spreads from the global statements, Startup and Program to newly
 * reached types, and a last pass compares the result with the folder of each type. The search goes
 * by simple names without binding, so types that share a name are reached together.
 */
using Content;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Game.Tests;

/// <summary>
/// The folders Kit hold the types that the game does not run, and no others. A type runs if a chain of mentions leads
/// to it from the start of a program: by its name, by one of its extension members, or by a text that ends in its name, such as a panel's address.
/// </summary>
public sealed class KitTests
{
    [Fact]
    public void The_folders_Kit_hold_exactly_the_types_that_the_game_does_not_run()
    {
        string source = Path.Combine(Workspace.Find().Root, "src");
        (string File, SyntaxNode Root)[] files =
        [
            .. from file in Directory.EnumerateFiles(source, "*.cs", SearchOption.AllDirectories).AsParallel()
               let path = Path.GetRelativePath(source, file)
               where !path.Split(Path.DirectorySeparatorChar).Any(static folder => folder is "bin" or "obj")
               select (path, CSharpSyntaxTree.ParseText(File.ReadAllText(file), new CSharpParseOptions(LanguageVersion.Latest)).GetRoot()),
        ];
        var types = (from file in files from type in TypesOf(file.Root) select (Name: NameOf(type), Node: (SyntaxNode)type, file.File)).ToLookup(static type => type.Name);
        // Maps the name of an extension member to the types that declare it, since a call such as
        // x.Foo() does not mention the declaring type.
        var extensions = (from type in types.SelectMany(static type => type) from member in ExtensionsOf(type.Node) select (member, type.Name)).ToLookup(static pair => pair.member, static pair => pair.Name);

        HashSet<string> running = ["Startup"];
        Queue<SyntaxNode> open = new(files.SelectMany(static file => file.Root.ChildNodes().OfType<GlobalStatementSyntax>()).Concat(types["Startup"].Concat(types["Program"]).Select(static type => type.Node)));

        while (open.TryDequeue(out SyntaxNode? node))
        {
            // running.Add is both filter and record: it returns false for a name that was reached
            // before, so types that mention one another are queued once and the loop ends.
            foreach (string name in node.DescendantNodes().SelectMany(mention => Mentioned(mention, extensions)).Where(types.Contains).Where(running.Add))
            {
                foreach (var type in types[name])
                    open.Enqueue(type.Node);
            }
        }

        // Equal flags mean an error: a type in Kit that runs, or a type outside it that nothing
        // reaches. Program is exempt because its nodes are queued at the start without its name
        // being recorded in running.
        string[] wrong =
        [
            .. from type in types.SelectMany(static type => type)
               let isKit = type.File.Split(Path.DirectorySeparatorChar).Contains("Kit")
               where isKit == running.Contains(type.Name) && type.Name != "Program"
               orderby type.File
               select isKit ? $"{type.File}: the game runs {type.Name} now, so move it out of Kit" : $"{type.File}: nothing in the game leads to {type.Name}; use it, delete it, or move it to Kit",
        ];

        Assert.True(wrong.Length == 0, string.Join('\n', wrong));
    }

    /// <summary>
    /// Descends through compilation units and namespaces but not into types, so a nested type has
    /// no entry of its own and its mentions count for the type around it.
    /// </summary>
    private static IEnumerable<MemberDeclarationSyntax> TypesOf(SyntaxNode root) =>
        root.DescendantNodes(static node => node is CompilationUnitSyntax or BaseNamespaceDeclarationSyntax).OfType<MemberDeclarationSyntax>()
            .Where(static member => member is BaseTypeDeclarationSyntax or DelegateDeclarationSyntax);

    private static string NameOf(MemberDeclarationSyntax type) =>
        type is DelegateDeclarationSyntax function ? function.Identifier.Text : ((BaseTypeDeclarationSyntax)type).Identifier.Text;

    private static IEnumerable<string> ExtensionsOf(SyntaxNode type) => type.DescendantNodes().Select(static member => member switch
    {
        MethodDeclarationSyntax method when method.Parent is ExtensionBlockDeclarationSyntax || method.ParameterList.Parameters.FirstOrDefault()?.Modifiers.Any(SyntaxKind.ThisKeyword) == true => method.Identifier.Text,
        PropertyDeclarationSyntax { Parent: ExtensionBlockDeclarationSyntax } property => property.Identifier.Text,
        _ => null,
    }).OfType<string>();

    /// <summary>
    /// The arms go from special to general. A text "Panels/Shop" yields Shop. In a.B the a counts
    /// as a name, while B counts just as a possible extension member. Argument names and members
    /// set in an initializer yield nothing, so a property there that shares its name with a type
    /// does not make that type run.
    /// </summary>
    private static IEnumerable<string> Mentioned(SyntaxNode node, ILookup<string, string> extensions) => node switch
    {
        LiteralExpressionSyntax { RawKind: (int)SyntaxKind.StringLiteralExpression } text => [text.Token.ValueText.Split('/')[^1]],
        SimpleNameSyntax { Parent: MemberAccessExpressionSyntax access } name when access.Name == name => extensions[name.Identifier.Text],
        SimpleNameSyntax { Parent: MemberBindingExpressionSyntax } name => extensions[name.Identifier.Text],
        SimpleNameSyntax { Parent: NameColonSyntax or NameEqualsSyntax } => [],
        SimpleNameSyntax { Parent: AssignmentExpressionSyntax { Parent: InitializerExpressionSyntax } set } name when set.Left == name => [],
        SimpleNameSyntax name => [name.Identifier.Text],
        _ => [],
    };
}
