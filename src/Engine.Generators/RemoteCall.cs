using Microsoft.CodeAnalysis;

namespace Engine.Generators;

/// <summary>One method marked [Rpc]: the body that runs where the call is meant to go.</summary>
internal sealed class RemoteCall(IMethodSymbol body)
{
    private const string Attribute = "Engine.RpcAttribute";

    public static IEnumerable<RemoteCall> Of(INamedTypeSymbol type) =>
        from method in type.GetMembers().OfType<IMethodSymbol>()
        where Symbols.AttributeOf(method, Attribute) != null && FindMisuse(method) == null
        select new RemoteCall(method);

    public static string? FindMisuse(IMethodSymbol method)
    {
        if (!Symbols.IsNetworkBehaviour(method.ContainingType))
            return "is a remote call, but its class is no NetworkBehaviour.";
        if (method.DeclaredAccessibility != Accessibility.Private || method.IsStatic || method.IsGenericMethod)
            return "is the body of a remote call: make it private, so that everybody goes through the call itself.";
        if (!method.ReturnsVoid || method.IsAsync)
            return "is a remote call: nobody can wait for it, so it must return void.";

        var wrong = method.Parameters.FirstOrDefault(parameter =>
            parameter.RefKind != RefKind.None || !NetworkedType.CanTravel(parameter.Type)
        );
        return wrong == null ? null : $"has the parameter {wrong.Name}, whose type can't travel in a remote call.";
    }

    public string Write()
    {
        var attribute = Symbols.AttributeOf(body, Attribute)!;
        var from = attribute.ConstructorArguments[0].Value;
        var to = attribute.ConstructorArguments[1].Value;
        var parameters = body.Parameters.Select(parameter => $"{Symbols.NameOf(parameter.Type)} {parameter.Name}");
        var arguments = string.Join(", ", body.Parameters.Select(parameter => parameter.Name));
        return $$"""
                public void {{PublicName(attribute)}}({{string.Join(", ", parameters)}})
                {
                    if (RunsHere((global::Engine.From){{from}}, (global::Engine.To){{to}}, "{{body.Name}}"))
                        {{body.Name}}({{arguments}});
                    for (var peer = 0; NextPeer((global::Engine.From){{from}}, (global::Engine.To){{to}}, ref peer) is { } copy; )
                        (({{Symbols.NameOf(body.ContainingType)}})copy).{{body.Name}}({{arguments}});
                }

            """;
    }

    private string PublicName(AttributeData attribute)
    {
        foreach (var argument in attribute.NamedArguments)
        {
            if (argument is { Key: "Name", Value.Value: string name })
                return name;
        }
        return $"RPC_{body.Name}";
    }
}
