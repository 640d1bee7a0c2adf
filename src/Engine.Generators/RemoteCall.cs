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

    /// <param name="number">Counts the calls of the class and those above it.</param>
    public string Write(int number)
    {
        var parameters = body.Parameters.Select(parameter => $"{Symbols.NameOf(parameter.Type)} {parameter.Name}");
        var arguments = body.Parameters.Select(parameter => parameter.Name);
        return $$"""
                public void {{PublicName}}({{string.Join(", ", parameters)}})
                {
                    if (BeginCall({{number}}, {{Rule}}, "{{body.Name}}") is { } call)
                    {
            {{string.Concat(body.Parameters.Select(WriteArgument))}}            call.Send();
                    }
                    if (RunsHere({{Rule}}))
                        {{body.Name}}({{string.Join(", ", arguments)}});
                }

            """;
    }

    /// <summary>The case that runs the body for others.</summary>
    public string WriteCase(int number) =>
        $"""
                        case {number}:
                            if (Obeys(sender, {Rule}))
                                {body.Name}({string.Join(", ", body.Parameters.Select(ReadArgument))});
                            break;

            """;

    private string Rule
    {
        get
        {
            var arguments = Symbols.AttributeOf(body, Attribute)!.ConstructorArguments;
            return $"(global::Engine.From){arguments[0].Value}, (global::Engine.To){arguments[1].Value}";
        }
    }

    private static string WriteArgument(IParameterSymbol parameter)
    {
        var isEnum = parameter.Type.TypeKind == TypeKind.Enum;
        var put = NetworkedType.Of(parameter.Type) == null ? "PutStruct" : "Put";
        return $"                call.{put}({(isEnum ? "(int)" : "")}{parameter.Name});\n";
    }

    private static string ReadArgument(IParameterSymbol parameter)
    {
        var name = Symbols.NameOf(parameter.Type);
        if (NetworkedType.Of(parameter.Type) is not { } known)
            return $"arguments.ReadStruct<{name}>()";
        return $"{(parameter.Type.TypeKind == TypeKind.Enum ? $"({name})" : "")}arguments.Read{known.Name}()";
    }

    private string PublicName
    {
        get
        {
            foreach (var argument in Symbols.AttributeOf(body, Attribute)!.NamedArguments)
            {
                if (argument is { Key: "Name", Value.Value: string name })
                    return name;
            }
            return $"RPC_{body.Name}";
        }
    }
}
