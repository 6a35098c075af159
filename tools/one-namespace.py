#!/usr/bin/env python3
"""Gives C# files from the history today's form: one namespace per room, the rooms below it as global usings, settings that can be read.
   tools/one-namespace.py [FILE ...]    without files: all of the project"""
import re, subprocess, sys

ROOMS = 'Engine|Framework|Game|Content'


def renew(path, text):
    text = re.sub(rf'^(global )?using ({ROOMS})(\.[\w.]+)?;\n', '', text, flags=re.M)
    text = re.sub(rf'^(using (?:static |\w+ = ))({ROOMS})\.(?:[A-Z]\w*\.)*?(\w+(?:(?<=CarViews)\.\w+)?;)', r'\1\2.\3', text, flags=re.M)
    text = re.sub(rf'^namespace ({ROOMS})\.[\w.]+;', r'namespace \1;', text, flags=re.M)
    if path.split('/')[0] in ('framework', 'game', 'content'):
        text = re.sub(r'\{ (?:private|protected) get; (set|init); \}', r'{ get; \1; }', text)
    return text.lstrip('\n')


for path in sys.argv[1:] or subprocess.check_output(['git', 'ls-files', '*.cs', ':!tools'], text=True).split():
    with open(path, encoding='utf-8') as file:
        old = file.read()
    if (new := renew(path, old)) != old:
        with open(path, 'w', encoding='utf-8') as file:
            file.write(new)
